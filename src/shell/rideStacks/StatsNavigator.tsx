import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useEvents } from '../../base/bus';
import { Stack, type StackTable, useNavigation } from '../../ui/navigation';
import { type ThemePalette, useTheme } from '../../ui/theme';
import { shellNeeds } from '../needs';

export const STATISTICS_PAGES = { StatsHome: {}, DetailedStats: {}, RideScore: {} };

/** The statistics below the range of time that they are about. */
export function StatsNavigator() {
  const { styles } = useTheme(makeStyles);
  const { setOptions } = useNavigation();
  const { params } = useRoute();
  const { isAO } = (params ?? {}) as { isAO?: boolean };
  useEvents({
    UPDATE_STATS_OPTIONS: (options) =>
      // Below the phone's tabs there is a header only where there is a way back to the cards.
      setOptions(isAO ? { ...options, headerShown: !!options.headerLeft } : options),
  });
  const RangeHeader = shellNeeds.get('RangeHeader');
  const pages: StackTable = Object.fromEntries(
    Object.keys(STATISTICS_PAGES).map((name) => [name, { initialParams: params }]),
  );
  return (
    <View style={styles.page}>
      {RangeHeader && (
        <View style={styles.band}>
          <RangeHeader isAO={isAO} />
        </View>
      )}
      <Stack table={pages} />
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: theme.Background },
    band: {
      height: 48,
      borderBottomLeftRadius: 12,
      borderBottomRightRadius: 12,
      backgroundColor: theme.HeaderQuaternary,
    },
  });
