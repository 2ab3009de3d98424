import { ScrollView } from 'react-native';
import { CL } from '../../../base/services';
import { NativeBL, platform, takesFallSensitivity } from '../../../host';
import { getLabel, type LabelKey } from '../../../store';
import { type GlyphName, PRODUCTS } from '../../../store/constants';
import { useSelectedVehicle } from '../../../ui/hooks';
import { type Option, Options } from '../../../ui/kit';
import { useNavigation } from '../../../ui/navigation';
import { Users } from '../../../users';
import { debugOption } from './debugValues';
import { openPreference, PREFERENCES } from './preferences';

/** From this version on Android keeps a sound for each kind of notification. */
const CHANNELS_FROM = 26;

interface Tile {
  icon: GlyphName;
  title: LabelKey;
  desc: LabelKey;
  /** Where it makes sense; without a word, everywhere. */
  only?: 'without tracker' | 'noticing falls' | 'with tracker' | 'android' | 'with channels';
  /** What a press does: it lets the user choose, opens a page, or something else. */
  choice?: keyof typeof PREFERENCES;
  route?: 'NotifChannelSettings' | 'EmergencyAlertSetting';
  act?: () => void;
  /** The analytics event of a press, where what it does reports none itself. */
  event?: keyof typeof CL.analyticsEvents.button_click;
}

const TILES: readonly Tile[] = [
  {
    icon: 'meter',
    title: 'SETT_RIDE_MODE',
    desc: 'SETT_RIDE_MODE_SUB',
    only: 'without tracker',
    choice: 'rideMode',
  },
  {
    icon: 'gauge',
    title: 'FALL_SENSITIVITY_TITLE',
    desc: 'FALL_SENSITIVITY_DESC',
    only: 'noticing falls',
    choice: 'fallSensitivity',
  },
  {
    icon: 'play',
    title: 'SHOW_REC_VIDEO',
    desc: 'SHOW_REC_VIDEO_ON_HOME_DEC',
    choice: 'homeVideos',
  },
  { icon: 'theme', title: 'THEME_SEL_TITLE', desc: 'THEME_SEL_DESC', choice: 'theme' },
  {
    icon: 'heat-map',
    title: 'HEATMAP_HEADING',
    desc: 'HEATMAP_DESC',
    only: 'android',
    choice: 'heatMap',
  },
  {
    icon: 'notisetting',
    title: 'NOTIF_SOUNDS',
    desc: 'NOTIF_SOUNDS_DESC',
    only: 'with channels',
    route: 'NotifChannelSettings',
    event: 'addSettings_notifSounds',
  },
  {
    icon: 'emergency',
    title: 'EMR_FEA',
    desc: 'EMER_FEATURE_DESC',
    only: 'with tracker',
    route: 'EmergencyAlertSetting',
    event: 'addSettings_emergency',
  },
  {
    icon: 'info',
    title: 'APP_INFO',
    desc: 'APP_INFO_DESC',
    only: 'android',
    act: () => NativeBL.navigateToAppSettings(),
    event: 'addSettings_appInfo',
  },
  {
    icon: 'cromenotif',
    title: 'SETUP_WEB_NOTIF',
    desc: 'WEB_NOTIF_DESC',
    only: 'android',
    act: () => Users.instance.openChromeNotifications(),
  },
];

export function AddFreeVehSett() {
  const { navigate } = useNavigation();
  const hasTracker = useSelectedVehicle()?.prod === PRODUCTS.TarvoHW;
  const holds = {
    'with tracker': hasTracker,
    'without tracker': !hasTracker,
    'noticing falls': !hasTracker && takesFallSensitivity,
    android: platform.isAndroid,
    'with channels': platform.isAndroid && platform.version >= CHANNELS_FROM,
  };
  const options: Option[] = TILES.filter(({ only }) => !only || holds[only]).map((tile) => {
    const { icon, choice, route, act, event } = tile;
    const title = getLabel(tile.title);
    return {
      icon,
      title,
      desc: getLabel(tile.desc),
      onPress() {
        if (event) CL.logCustom(CL.analyticsEvents.button_click[event]);
        if (choice) openPreference(title, PREFERENCES[choice]);
        if (route) navigate(route);
        act?.();
      },
    };
  });
  return (
    <ScrollView>
      <Options options={[...options, ...debugOption()]} />
    </ScrollView>
  );
}
