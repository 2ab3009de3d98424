import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useEvents } from '../../base/bus';
import { LiveLocation } from '../../realtime';
import { getLabel, Realm, type Row } from '../../store';
import { vehConventions } from '../../store/constants';
import { currentUser, isAppOnly, selectedVehicle } from '../../store/selected';
import { useRows, useSelectedVehicle } from '../../ui/hooks';
import { Icon, Text, Touchable } from '../../ui/kit';
import { openPage, useNavigation } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import {
  changeOver,
  closedHeight,
  Devices,
  replaceSelected,
  VehicleSwitcher,
} from '../../vehicles';
import { VehicleCard } from '../components/VehicleCard';
import { HomeVideos } from './HomeVideos';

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

/** Tells of data plans that end soon or have ended. */
function showPlanNotice(): void {
  if (selectedVehicle() && Realm.objects('Device').length) Devices.instance.showDevSubscription();
}

/** What the user sees first: the selected vehicle, where it is, and the others. */
export function Home() {
  const { theme, styles } = useTheme(makeStyles);
  const { top } = useSafeAreaInsets();
  const { reset } = useNavigation();
  const vehicles = useRows('Bikes', 'typ != $0', vehConventions.publicTransport);
  const selected = useSelectedVehicle();
  const isFree = !selected || isAppOnly(selected);
  const isGone = !selected;
  usePageRequests();
  useEffect(showPlanNotice, []);
  const beginAnew = () => reset('Bike');
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is done once, when the vehicle has gone
  useEffect(() => {
    if (isGone && currentUser()) replaceSelected(beginAnew);
  }, [isGone]);

  const select = (vehicle: Row<'Bikes'>) => {
    if (vehicle.idx !== selected?.idx) changeOver(vehicle, 'VehicleSwitcher', beginAnew);
  };
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={[styles.list, { paddingTop: closedHeight(top) + 16 }]}>
        {!isFree && selected.did ? <LiveLocation key={`${selected.idx} ${selected.did}`} /> : null}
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
        {!isFree && <HomeVideos />}
      </ScrollView>
      <VehicleSwitcher freeUser={isFree} />
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1 },
    list: { gap: 12, paddingHorizontal: 16, paddingBottom: 24 },
    title: { ...Typography.m, marginTop: 12, color: theme.TextSecondary },
  });
