/*
 * Draws the bell button in the corner of the vehicle panel; a press logs the click and then opens
 * the notifications page. The bell stays mounted while the open panel fades it out, so the caller
 * says through `focusable` whether the keyboard may reach it.
 */
import { StyleSheet } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { Icon, Touchable, touchableBackground } from '../../ui/kit';
import { openPage } from '../../ui/navigation';
import { useTheme } from '../../ui/theme';

/** Leads to the notifications. */
export function Bell({ focusable }: { focusable: boolean }) {
  const { theme } = useTheme();
  const open = () => {
    CL.logCustom(CL.analyticsEvents.button_click.vehSwitcher_notifs);
    openPage('Notifications');
  };
  // Only the tab order changes with `focusable`: touches are not blocked here, the parent does
  // that with `pointerEvents`.
  return (
    <Touchable
      tabIndex={focusable ? 0 : -1}
      accessibilityLabel={getLabel('NOTIF_HEADER')}
      ripple={touchableBackground(theme.Quaternary, true)}
      style={styles.bell}
      onPress={open}
    >
      <Icon name="bell-1" size={22} color={theme.TextPrimary} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bell: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
