/*
 * Builds the overlay menu of the installation, with which the user picks the language of the
 * spoken guides or goes over to another vehicle. A choice of language is stored in Realm and
 * closes the menu. A switch asks first; on a yes it closes the menu, clears the user's selected
 * vehicle and navigates on. The opener and the overlay share one key, by which the menu is closed
 * again.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CL, MC } from '../../base/services';
import { getLabel, Realm } from '../../store';
import { AUDIO_LANG, REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { currentUser, ownVehicles } from '../../store/selected';
import { showQuestion } from '../../ui/dialogs';
import { useKeyValue } from '../../ui/hooks';
import { useTheme } from '../../ui/theme';
import { useGoOn } from '../../users';
import { type MenuItem, SelectMenu } from './SelectMenu';

const MENU = 'SEL_AUDIO_LANG';
const { SELECTED_AUDIO_LANG } = REALM_KEY_VALUE_KEYS;

/** In the order of `AUDIO_LANG`. */
const LANGUAGES = ['English', 'हिंदी', 'मराठी', 'தமிழ்', 'తెలుగు'] as const;

/** The guides are spoken in this language from now on. */
function chooseLanguage(entry: number): void {
  // The entry is the row's position in `LANGUAGES`, so row 3, Tamil, takes `AUDIO_LANG[3]`. A
  // change to one list needs the same change in the other, or a wrong language is stored. A
  // position without a language is neither logged nor stored.
  const language = AUDIO_LANG[entry];
  if (!language) return;
  CL.logCustom(CL.analyticsEvents.button_click[`selected_Audio_Language_${language}`]);
  Realm.setKeyValue(SELECTED_AUDIO_LANG, language);
}

/** Leaves the installation, to choose another vehicle; it can be taken up again later. */
export function useSwitchVehicle() {
  const goOn = useGoOn('addSubordinate');
  return (onLeave?: () => void) =>
    showQuestion({
      mkey: 'EXIT_INT_MOD',
      text: getLabel('EXIT_INST_CONF'),
      yes: getLabel('EXIT'),
      onYes() {
        CL.logCustom(CL.analyticsEvents.button_click.inapp_switch_vehicle);
        // The menu lies over the page, so it is closed before the vehicle is deselected and the
        // navigation starts.
        onLeave?.();
        Realm.write(() => {
          const user = currentUser();
          // Realm accepts changes to its objects only within a write transaction. Without a user
          // nothing is cleared, but the navigation still follows.
          if (user) user.selVeh = null;
        });
        goOn();
      },
    });
}

interface Choices {
  onLanguage?: () => void;
  onSwitch: () => void;
}

export const menuItems = ({ onLanguage, onSwitch }: Choices): MenuItem[] => [
  {
    title: getLabel('SELECT_AUDIO_LANG'),
    subMenu: LANGUAGES,
    onItemPress(entry) {
      chooseLanguage(entry);
      onLanguage?.();
    },
  },
  // Somebody with a single vehicle has nothing to go over to.
  ...(ownVehicles().length > 1
    ? [{ title: getLabel('SWITCH_VEHICLE'), onItemPress: onSwitch }]
    : []),
];

function Menu({ onSwitch }: Pick<Choices, 'onSwitch'>) {
  const { theme } = useTheme();
  const { top } = useSafeAreaInsets();
  const [language] = useKeyValue(SELECTED_AUDIO_LANG);
  const close = () => MC.close(MENU);
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: theme.ConstantBlack80 }]}>
      <Pressable aria-hidden tabIndex={-1} onPress={close} style={StyleSheet.absoluteFill} />
      <View style={{ alignSelf: 'flex-end', marginTop: top + 40 }}>
        <SelectMenu
          menuItems={menuItems({ onLanguage: close, onSwitch })}
          selectedItem={language}
        />
      </View>
    </View>
  );
}

/** Opens the menu of the installation's pages. */
export function useMenu(): () => void {
  const switchVehicle = useSwitchVehicle();
  const onSwitch = () => switchVehicle(() => MC.close(MENU));
  return () => MC.open({ key: MENU, style: { padding: 0 }, content: <Menu onSwitch={onSwitch} /> });
}
