import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EVENT_TYPES, useEvents } from '../../app/bus';
import { getHomeGreeting } from '../../app/lib';
import { selectedVehicle } from '../../app/lib/selected';
import { EE } from '../../app/services';
import { LiveLocation } from '../../realtime';
import { getLabel, getLang, Realm, type Row } from '../../store';
import { vehConventions } from '../../store/constants';
import { useRows } from '../../ui/hooks';
import { Icon, Text, Touchable } from '../../ui/kit';
import { openPage, useNavigation } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Users } from '../../users';
import { VehicleCard } from '../components/VehicleCard';
import { isAppOnly, useSelectedVehicle } from '../selectedVehicle';

/** The greeting of this start; the next one will be another. They are written in English only. */
function useGreeting(): string {
  const user = Users.instance.userInRealm;
  const [{ greeting, message }] = useState(() => getHomeGreeting(user, selectedVehicle()));
  useEffect(() => Realm.setKeyValue('LAST_GREETING', { ...greeting, ts: Date.now() }), [greeting]);
  return getLang(true) === 'en' ? message : `${getLabel('HELLO_TEXT')} ${user?.fn ?? ''}`;
}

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

/** What the user sees first: a greeting and the vehicles. */
export function Home() {
  const { theme, styles } = useTheme(makeStyles);
  const { top } = useSafeAreaInsets();
  const { reset } = useNavigation();
  const greeting = useGreeting();
  const vehicles = useRows('Bikes', 'typ != $0', vehConventions.publicTransport);
  const selected = useSelectedVehicle();
  usePageRequests();
  const select = (vehicle: Row<'Bikes'>) =>
    EE.emitEvent(EVENT_TYPES.BIKE_SELECTED, vehicle, 'VehicleSwitcher', () => reset('Bike'));
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingTop: top + 24 }]}>
      <Text accessibilityRole="header" style={styles.greeting}>
        {greeting}
      </Text>
      {selected && !isAppOnly(selected) && <LiveLocation key={selected.idx} />}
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
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { gap: 12, paddingHorizontal: 16, paddingBottom: 24 },
    greeting: { ...Typography.xl, ...Typography.bold, lineHeight: 28, color: theme.TextPrimary },
    title: { ...Typography.m, marginTop: 12, color: theme.TextSecondary },
  });
