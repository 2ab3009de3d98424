import { ScrollView, StyleSheet } from 'react-native';
import { NativeBL } from '../../../host';
import { getLabel } from '../../../store';
import { ALERT_CHANNELS } from '../../../store/constants';
import { Text, Touchable, touchableBackground } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

/** Leads to the phone's own settings for each kind of alert. */
export function NotifChannelSettings() {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <ScrollView>
      {ALERT_CHANNELS.map(([title, channel]) => (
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
