/*
 * Lays a row with two buttons over the map and hangs the menu under the right one. Both are placed
 * from the safe area's upper inset, so they keep clear of the status bar and move together. Each
 * tap is logged before it acts.
 */
import { useIsFocused } from '@react-navigation/native';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { showModalDropdown } from '../../ui/menu';
import { useNavigation } from '../../ui/navigation';
import { useTheme } from '../../ui/theme';
import { BUTTON, MapButton } from '../components/MapButton';

/** The way back and the menu, over the upper edge of the map. */
export function MapHeader() {
  const { theme, isDarkTheme } = useTheme();
  // A page can stay mounted beneath the next one, and its StatusBar would then go on setting the
  // colour of the clock there.
  const isFocused = useIsFocused();
  const { top } = useSafeAreaInsets();
  const { goBack, navigate } = useNavigation();
  const { dashboard_Tap_FAB, dashboard_kebab_sharedW_me } = CL.analyticsEvents.button_click;
  const back = () => {
    CL.logCustom(`${dashboard_Tap_FAB}_hdr_bck`);
    goBack();
  };
  const openShared = () => {
    CL.logCustom(dashboard_kebab_sharedW_me);
    navigate('SharedWithMe');
  };
  const openMenu = () => {
    CL.logCustom(`${dashboard_Tap_FAB}_kebab`);
    // The menu opens 2 below the buttons: the inset, the row's own 12, the height of a button,
    // then the gap. A change to the row's top has to be made here too.
    showModalDropdown(
      [{ text: getLabel('SHARED_WITH_ME'), onPress: openShared }],
      null,
      { top: top + 12 + BUTTON + 2, right: 8 },
      null,
      {
        bgColor: theme.CardTertiary,
        rippleColor: theme.RippleBackground,
        textColor: theme.TextPrimary,
      },
    );
  };
  // With box-none the row takes no touches itself, so the map can still be dragged between the
  // buttons.
  return (
    <View pointerEvents="box-none" style={[styles.header, { top: top + 12 }]}>
      {/* The phone writes its clock on the map, and on the next page in the application's theme. */}
      {isFocused && <StatusBar barStyle={isDarkTheme ? 'light-content' : 'dark-content'} />}
      <MapButton name={getLabel('BACK_TEXT')} glyph="arrleft" size={12} onPress={back} />
      <MapButton name={getLabel('MORE_OPTIONS')} glyph="more" size={12} onPress={openMenu} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    right: 12,
    left: 12,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
});
