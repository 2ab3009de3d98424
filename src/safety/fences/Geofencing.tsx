/*
 * Shows the geofences as a scrolling list of tiles with a floating add button, or an explanation
 * with an add button when there are none. The rows come from the Triggers table, narrowed to the
 * geofence type. Both add buttons share one handler, which opens AddGeofence without parameters.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { CUSTOM_ALERT_TYPES } from '../../store/constants';
import { useRows, useTables } from '../../ui/hooks';
import { Button, FAB, Text } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { GeofenceSVG } from '../../ui/pictures';
import { Typography, useTheme } from '../../ui/theme';
import { FenceTile } from './FenceTile';

/** The geofences of all the user's vehicles. */
export function Geofencing() {
  const { isDarkTheme } = useTheme();
  const { navigate } = useNavigation();
  // The result isn't used here. Like the other hooks, it has to stay above the early return, so
  // that each render calls the same hooks in the same order.
  useTables('Bikes');
  // The query takes the type as the argument for $0.
  const fences = useRows('Triggers', 'typ == $0', CUSTOM_ALERT_TYPES.GEO_FENCE).toJSON();
  const add = () => navigate('AddGeofence');
  if (!fences.length) {
    return (
      <ScrollView contentContainerStyle={styles.empty}>
        <GeofenceSVG isDarkTheme={isDarkTheme} />
        <Text style={styles.text}>{getLabel('NO_GEO_FENCE_DESC')}</Text>
        <Button title={getLabel('ADD_GEO_FENCE')} onPress={add} style={styles.add} />
      </ScrollView>
    );
  }
  // The button is a sibling of the scroll view, not its child, so it stays put while the tiles
  // move.
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.list}>
        {fences.map((fence) => (
          <FenceTile key={fence.idx} fence={fence} />
        ))}
      </ScrollView>
      <FAB accessibilityLabel={getLabel('ADD_GEO_FENCE')} onClick={add} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // The last fence can be pulled out from below the button.
  list: { gap: 12, padding: 16, paddingBottom: 128 },
  empty: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  text: { ...Typography.l, textAlign: 'center' },
  add: { minWidth: 200, paddingHorizontal: 24 },
});
