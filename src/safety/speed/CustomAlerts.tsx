/*
 * Offers the kinds of alerts as rows that lead to their own pages. The rows come from one constant
 * table, so another kind needs only another entry there. Users without a tracked vehicle get a
 * note in place of the list.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { useRows } from '../../ui/hooks';
import { Icon, Text, Touchable } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { cardRow, type ThemePalette, Typography, useTheme } from '../../ui/theme';

/**
 * `as const` keeps the exact strings, so that the compiler can check them as label keys, event
 * names and pages. `page` is also the React key and has to differ between entries.
 */
const ALERTS = [
  {
    glyph: 'speed-alert',
    name: 'SPEED_ALERT_HEADING',
    text: 'NOTIF_PREF_SPEED_ALERT_DESC',
    event: 'speed_alert_custom_alerts',
    page: 'SpeedAlerts',
  },
  {
    glyph: 'geo-fence-loc',
    name: 'GEO_FENCE_HEADING',
    text: 'NOTIF_PREF_GEO_FENCE_DESC',
    event: 'geofence_custom_alerts',
    page: 'Geofencing',
  },
] as const;

/** What users can have themselves told of their vehicles. */
export function CustomAlerts() {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  // One vehicle with a `did` is enough to show the list.
  const hasTracker = useRows('Bikes', 'did != null').length > 0;
  if (!hasTracker) {
    return (
      <View style={styles.empty}>
        <Text style={styles.note}>{getLabel('ALERTS_NEED_TRACKER')}</Text>
      </View>
    );
  }
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {ALERTS.map(({ glyph, name, text, event, page }) => (
        <Touchable
          key={page}
          onPress={() => {
            // The event is looked up by the name in the entry, and logged before the page changes.
            CL.logCustom(CL.analyticsEvents.button_click[event]);
            navigate(page);
          }}
          style={styles.row}
        >
          <Icon name={glyph} size={20} color={theme.Primary} />
          <View style={styles.texts}>
            <Text style={[Typography.l, Typography.medium]}>{getLabel(name)}</Text>
            <Text style={styles.text}>{getLabel(text)}</Text>
          </View>
          <Icon name="arrsmallright" size={12} color={theme.TextSecondary} />
        </Touchable>
      ))}
    </ScrollView>
  );
}

/**
 * `flex: 1` gives the texts the width that the two icons leave, so long descriptions wrap between
 * them.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    list: { gap: 12, padding: 16 },
    row: cardRow(theme),
    texts: { flex: 1, gap: 4 },
    text: { ...Typography.m, color: theme.TextSecondary },
    empty: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
    note: { ...Typography.l, textAlign: 'center' },
  });
