import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { SectionList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useEvents } from '../../base/bus';
import { RDH } from '../../base/services';
import { getDayStartTS } from '../../base/time/boundaries';
import type { DayStart } from '../../base/time/dates';
import { NativeBL } from '../../host';
import { NimboRecharge } from '../../install';
import { useOnline } from '../../net';
import { type ProgressHandle, ProgressLoader, useHistoryRefresh } from '../../rides';
import { getLabel, type Values } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { trackerOf } from '../../store/trackers';
import { getDateOrDay } from '../../texts/dateTime';
import { useKeyValue, useTables, useToday } from '../../ui/hooks';
import { NotifFilterButton, RefreshControl, Text } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { WaitNotificationIcon, WirelessNoNotif, WirelessNoNotifOcean } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { DataplanCard, lacksSim } from '../../vehicles';
import { Notifications } from './Notifications';
import { NotifRow } from './NotifRow';
import { notifsOf } from './rows';
import { type Criteria, countFilters, filtersOf, type NotifFilters } from './rules';

type Notif = Values<'VehicleNotifs'>;
type Vehicle = Values<'Bikes'>;

/** So long the phone goes on showing its notices while the list is open, in ms. */
const SEEN_AFTER = 2000;

/** The days with their notifications, the latest first. */
function byDay(latestLast: readonly Notif[]): { day: number; data: Notif[] }[] {
  const days: { day: number; data: Notif[] }[] = [];
  for (const notif of latestLast.toReversed()) {
    const day = getDayStartTS(notif.fromTs * 1000) / 1000;
    if (days.at(-1)?.day === day) days.at(-1)!.data.push(notif);
    else days.push({ day, data: [notif] });
  }
  return days;
}

/** Says that there is nothing, below a picture. */
function NoNotifs({
  text = getLabel('NO_NOTIFS_FOUND'),
  picture,
}: {
  text?: string;
  picture?: ReactNode;
}) {
  const { themeName } = useTheme();
  const { height } = useWindowDimensions();
  return (
    <View style={styles.empty}>
      {picture ?? <WaitNotificationIcon theme={themeName} width={height / 3} height={height / 3} />}
      <Text style={styles.emptyText}>{text}</Text>
    </View>
  );
}

/** Why there is nothing to see yet. A tracker that was never heard may only lack its SIM card. */
function NothingYet({ vehicle }: { vehicle: Vehicle }) {
  const { themeName } = useTheme();
  const isOnline = useOnline();
  // Once it is paid for, this gives way.
  useKeyValue(REALM_KEY_VALUE_KEYS.NIMBO_SIM_RECHARGED(vehicle.idx));
  if (!RDH.lastSeenMap[vehicle.idx]?.ts && lacksSim(vehicle)) {
    return <NimboRecharge vehicle={vehicle} />;
  }
  if (!isOnline) return <NoNotifs text={getLabel('UNABLE_TO_CONNECT')} />;
  if (trackerOf(vehicle).picture !== 'wireless') return <NoNotifs />;
  const picture = themeName === 'Amber' ? <WirelessNoNotif /> : <WirelessNoNotifOcean />;
  return <NoNotifs picture={picture} text={getLabel('NO_NOTIF_YET')} />;
}

/** Whoever has the list open has seen what is new, and needs no notices of the phone about it. */
function useReading(vid: number): void {
  const isFocused = useIsFocused();
  const [unread] = useKeyValue(REALM_KEY_VALUE_KEYS.UNREAD_NOTIFS);
  const count = unread?.[vid]?.length ?? 0;
  useEffect(() => {
    if (isFocused && count) Notifications.instance.markRead(vid);
  }, [isFocused, count, vid]);
  useEffect(() => {
    const timer = setTimeout(() => NativeBL.cancelNotif(vid), SEEN_AFTER);
    return () => clearTimeout(timer);
  }, [vid]);
}

/** The filters that are on, of which none is when the list is opened; each vehicle has its own. */
function useFilters(vid: number, today: DayStart): NotifFilters | undefined {
  const { navigate, setOptions } = useNavigation();
  const [applied, setApplied] = useState<{ vid: number; criteria: Criteria }>();
  const filters = applied?.vid === vid ? filtersOf(applied.criteria, today * 1000) : undefined;
  const count = filters ? countFilters(filters) : 0;
  useLayoutEffect(() => {
    setOptions({ headerRight: () => <NotifFilterButton size={17} appliedFilterCount={count} /> });
  }, [setOptions, count]);
  useEvents({
    NOTIF_FILTER_TAP: () =>
      navigate('NotifFilter', { onFiltersApplied: (criteria) => setApplied({ vid, criteria }) }),
  });
  return count ? filters : undefined;
}

/** What the user was told about a vehicle with a tracker. */
export function NotifsRoot({ vehicle }: { vehicle: Vehicle }) {
  const { idx: vid } = vehicle;
  const { theme, styles: themed } = useTheme(makeStyles);
  const loader = useRef<ProgressHandle>(null);
  // The latest day may not be today any more.
  const filters = useFilters(vid, useToday());
  useReading(vid);
  useTables('VehicleNotifs');
  const days = byDay(notifsOf(vid, filters).toJSON());
  const refresh = useHistoryRefresh(loader);
  return (
    <View style={styles.page}>
      <DataplanCard />
      <ProgressLoader ref={loader} fetchLabel={getLabel('FETCHING_NOTIFS')} />
      <SectionList
        key={vid}
        // Nothing in it can be pressed, and so have the focus that keys scroll by.
        tabIndex={days.length ? 0 : undefined}
        sections={days}
        keyExtractor={({ vid_wts }) => vid_wts}
        renderItem={({ item }) => <NotifRow notif={item} />}
        renderSectionHeader={({ section: { day } }) => (
          <Text accessibilityRole="header" style={themed.day}>
            {getDateOrDay(day)}
          </Text>
        )}
        stickySectionHeadersEnabled={false}
        ListEmptyComponent={filters ? <NoNotifs /> : <NothingYet vehicle={vehicle} />}
        contentContainerStyle={styles.list}
        refreshControl={
          <RefreshControl refreshing={false} tintColor={theme.Transparent} onRefresh={refresh} />
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { flexGrow: 1, gap: 8, padding: 16 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 16 },
  emptyText: { ...Typography.l, lineHeight: 28, textAlign: 'center' },
});

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    day: { ...Typography.m, ...Typography.bold, marginTop: 8, color: theme.TextSecondary },
  });
