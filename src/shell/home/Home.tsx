import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EVENT_TYPES, useEvents } from '../../base/bus';
import { EE } from '../../base/services';
import { LiveLocation } from '../../realtime';
import { getLabel, type Row } from '../../store';
import { vehConventions } from '../../store/constants';
import { useRows } from '../../ui/hooks';
import { Icon, Text, Touchable } from '../../ui/kit';
import { openPage, useNavigation } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { closedHeight, VehicleSwitcher } from '../../vehicles';
import { VehicleCard } from '../components/VehicleCard';
import { isAppOnly, useSelectedVehicle } from '../selectedVehicle';

/** Other rooms ask by these events for a page above the tabs. */
function usePageRequests(): void {
  useEvents({
    NAVIGATE_TABBAR: (target) =>
      typeof target === 'string'
        ? openPage(target)
        : openPage(target.name, target.data as Readonly<Record<string, unknown>>),
    NAVIGATE_IN_APP_STACK: (route, screen, params) =>
      openPage(route, screen ? { screen, params } : params),
    NAV_TO_SETTINGS: () => openPage('Settings', { openSubsModal: true }),
  });
}

/** What the user sees first: the selected vehicle, where it is, and the others. */
export function Home() {
  const { theme, styles } = useTheme(makeStyles);
  const { top } = useSafeAreaInsets();
  const { reset } = useNavigation();
  const vehicles = useRows('Bikes', 'typ != $0', vehConventions.publicTransport);
  const selected = useSelectedVehicle();
  const hasTracker = selected && !isAppOnly(selected);
  usePageRequests();
  const select = (vehicle: Row<'Bikes'>) => {
    if (vehicle.idx === selected?.idx) return;
    EE.emitEvent(EVENT_TYPES.BIKE_SELECTED, vehicle, 'VehicleSwitcher', () => reset('Bike'));
  };
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={[styles.list, { paddingTop: closedHeight(top) + 16 }]}>
        {hasTracker && <LiveLocation key={selected.idx} />}
        <Text accessibilityRole="header" style={styles.title}>
          {getLabel('YOUR_VEHICLES')}
        </Text>
        {vehicles.map((vehicle) => {
          const isSelected = vehicle.idx === selected?.idx;
          return (
            <Touchable
              key={vehicle.idx}
              accessibilityRole="radio"
              aria-checked={isSelected}
              activeOpacity={0.7}
              onPress={() => select(vehicle)}
            >
              <VehicleCard vehicle={vehicle}>
                <Icon
                  name={isSelected ? 'radio-on' : 'radio-off'}
                  size={20}
                  color={isSelected ? theme.Primary : theme.TextSecondary}
                />
              </VehicleCard>
            </Touchable>
          );
        })}
      </ScrollView>
      <VehicleSwitcher freeUser={!hasTracker} />
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1 },
    list: { gap: 12, paddingHorizontal: 16, paddingBottom: 24 },
    title: { ...Typography.m, marginTop: 12, color: theme.TextSecondary },
  });
