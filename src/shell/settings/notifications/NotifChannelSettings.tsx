import { ScrollView, StyleSheet } from 'react-native';
import { NativeBL } from '../../../host';
import { getLabel, type LabelKey } from '../../../store';
import { Text, Touchable, touchableBackground } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

/** The kinds of alerts and the ids under which the phone keeps the sound of each. */
const CHANNELS: readonly (readonly [LabelKey, string])[] = [
  ['VIBRATION_ALERTS', 'TARVO_NOTIF_DEFAULT_SOUND'],
  ['MOTION_ALERTS', 'TARVO_MOTION_CHANNEL'],
  ['IGNITION_ALERTS', 'TARVO_IGNITION_CHANNEL'],
  ['FALL_ALERTS', 'TARVO_FALL_CHANNEL'],
  ['BATTERY_ALERTS', 'TARVO_BATTERY_CHANNEL'],
  ['GEOFENCE_ALERTS', 'TARVO_GEOFENCE_CHANNEL'],
  ['SPEED_ALERTS', 'TARVO_SPEEDALERT_CHANNEL'],
  ['TARVO_ALERTS', 'TARVO_NOTIF_NEW_2'],
];

/** Leads to the phone's own settings for each kind of alert. */
export function NotifChannelSettings() {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <ScrollView>
      {CHANNELS.map(([title, channel]) => (
        <Touchable
          key={channel}
          ripple={touchableBackground(theme.RippleBackgroundSecondary)}
          onPress={() => NativeBL.openNotificationChannelSettings(channel)}
          style={styles.row}
        >
          <Text style={styles.title}>{getLabel(title)}</Text>
        </Touchable>
      ))}
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: { padding: 16, borderBottomWidth: 0.5, borderBottomColor: theme.BorderPrimary },
    title: Typography.l,
  });
