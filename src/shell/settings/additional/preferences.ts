import { EVENT_TYPES } from '../../../base/bus';
import { CL, EE } from '../../../base/services';
import { EB } from '../../../host';
import { getLabel, type LabelKey, Realm, type StoreKey } from '../../../store';
import {
  FALL_SENSITIVITY_VAL,
  HOME_VIDEOS,
  REALM_KEY_VALUE_KEYS,
  RIDE_TYPE,
  THEME_OPTIONS,
} from '../../../store/constants';
import { showRadioDialog } from '../../../ui/dialogs';

type Value = string | number | boolean;

interface Choice<Chosen extends Value = Value> {
  title: LabelKey;
  desc?: LabelKey;
  value: Chosen;
}

/** Something that the user chooses once and this phone remembers. */
interface Preference<Chosen extends Value = Value> {
  /** Where it is kept. */
  key: StoreKey<Chosen>;
  /** The analytics event of looking at the choices. */
  event: keyof typeof CL.analyticsEvents.button_click;
  choices: readonly Choice<Chosen>[];
  /** What counts as chosen until the user chooses. */
  atFirst?: Chosen;
  /** Tells those whom the choice concerns. */
  tell?(value: Chosen): void;
  /** The effect shows behind the dialog, so that the user can compare. */
  staysOpen?: true;
}

const define = <Chosen extends Value>(preference: Preference<Chosen>) =>
  preference as unknown as Preference;

const log = (event: keyof typeof CL.analyticsEvents.button_click, value: Value = '') =>
  CL.logCustom(CL.analyticsEvents.button_click[event] + value);

export const PREFERENCES = {
  homeVideos: define({
    key: REALM_KEY_VALUE_KEYS.SHOW_HOME_VIDEO,
    event: 'addSettings_recommendVideos',
    choices: [
      { title: 'ENABLE_LABEL', value: HOME_VIDEOS.ENABLE },
      { title: 'DISABLE_LABEL', value: HOME_VIDEOS.DISABLE },
    ],
    atFirst: HOME_VIDEOS.ENABLE,
    tell(value) {
      EE.emitEvent(EVENT_TYPES.UPDATE_VIDEO_SETTING, value);
      log('homeVideosButton_additionalSetting_Setting', value);
    },
  }),
  theme: define({
    key: REALM_KEY_VALUE_KEYS.SELECTED_THEME,
    event: 'addSettings_switchTheme',
    choices: [
      { title: 'THEME_SYSDEF', value: THEME_OPTIONS.SYSTEM_DEFAULT },
      { title: 'THEME_LIGHT', value: THEME_OPTIONS.LIGHT },
      { title: 'THEME_DARK', value: THEME_OPTIONS.DARK },
    ],
    atFirst: THEME_OPTIONS.LIGHT,
    tell(value) {
      EE.emitEvent(EVENT_TYPES.SELECTED_THEME, value);
      log('additionalSettings_selectTheme', value);
    },
    staysOpen: true,
  }),
  heatMap: define({
    key: REALM_KEY_VALUE_KEYS.HEAT_MAP,
    event: 'addSettings_toggleHeatmap',
    choices: [
      { title: 'ENABLE_LABEL', value: true },
      { title: 'DISABLE_LABEL', value: false },
    ],
  }),
  rideMode: define({
    key: REALM_KEY_VALUE_KEYS.SELECTED_RIDE_TYPE,
    event: 'addSettings_rideMode',
    choices: [
      {
        title: 'SELECT_RIDE_MODE_SUB_CLOUD',
        desc: 'SELECT_RIDE_MODE_SUB_CLOUD_DESC',
        value: RIDE_TYPE.ONLINE,
      },
      {
        title: 'SELECT_RIDE_MODE_SUB_OFFLINE',
        desc: 'SELECT_RIDE_MODE_SUB_OFFLINE_DESC',
        value: RIDE_TYPE.OFFLINE,
      },
      { title: 'SELECT_RIDE_MODE_SUB_ASK', value: RIDE_TYPE.ASK_EVERY_TIME },
    ],
    atFirst: RIDE_TYPE.ASK_EVERY_TIME,
    tell: (value) => EE.emitEvent(EVENT_TYPES.RIDE_MODE_SETTING_CHANGED, value),
  }),
  fallSensitivity: define({
    key: REALM_KEY_VALUE_KEYS.FALL_SENSITIVITY,
    event: 'addSettings_fallSensitivity',
    choices: [
      { title: 'LOW_LABEL', value: FALL_SENSITIVITY_VAL.LOW },
      { title: 'MEDIUM_LABEL', value: FALL_SENSITIVITY_VAL.MEDIUM },
      { title: 'HIGH_LABEL', value: FALL_SENSITIVITY_VAL.HIGH },
    ],
    atFirst: FALL_SENSITIVITY_VAL.LOW,
    tell(value) {
      EB.sendMessage({ action: 'saveFallSensitivity', data: { fds: value } });
      log('fallSensitivity', value);
    },
  }),
};

/** Shows the choices with the present one marked, and keeps and announces another. */
export function openPreference(title: string, preference: Preference): void {
  const { key, event, choices, atFirst, tell, staysOpen } = preference;
  log(event);
  const present = Realm.getValueFromKeyValue(key) ?? atFirst;
  showRadioDialog({
    title,
    options: choices.map(({ title, desc }, place) => ({
      value: place,
      title: getLabel(title),
      desc: desc && getLabel(desc),
    })),
    selectedValue: choices.findIndex(({ value }) => value === present),
    dismissOnSelect: !staysOpen,
    onSelect(place) {
      const { value } = choices[place]!;
      if (value !== Realm.getValueFromKeyValue(key)) Realm.setKeyValue(key, value);
      tell?.(value);
    },
  });
}
