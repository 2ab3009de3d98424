/*
 * Shows the days of a vehicle in a list and reacts to what is tapped there. Taps come back from
 * the list as an action with a day, and a table turns them into an analytics event and a step such
 * as opening, deleting or navigating. Most updates go the other way, through the ref of the list,
 * which is told to refresh when rides end, are deleted or may be out of date. Above the list lies
 * a text or a card while there are no rides or it is not yet known whether there are.
 */
import { useFocusEffect } from '@react-navigation/native';
import { type Ref, useCallback, useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { EVENT_TYPES, useEvents } from '../../../base/bus';
import { CL, EE, RDH } from '../../../base/services';
import { getSDTfromTS } from '../../../base/time/dates';
import { platform, showToast } from '../../../host';
import type { ListTap } from '../../../host/rideList/types';
import { useOnline } from '../../../net';
import { getLabel, type Values } from '../../../store';
import {
  hasFuelTank,
  PRODUCTS,
  REALM_KEY_VALUE_KEYS,
  RIDE_TYPE,
  RVAdapters,
} from '../../../store/constants';
import { showQuestion } from '../../../ui/dialogs';
import { useKeyValue, useToday } from '../../../ui/hooks';
import { RefreshControl, Text } from '../../../ui/kit';
import { useNavigation } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { DataplanCard, lacksSim } from '../../../vehicles';
import { DailyRide } from '../../DailyRide';
import { MissingDays } from '../../MissingDays';
import { rideNeeds } from '../../needs';
import { ridesOfDay } from '../../own/rows';
import { type ProgressHandle, ProgressLoader } from '../../ProgressLoader';
import { Rides } from '../../Rides';
import { useHistoryRefresh } from '../../useHistoryRefresh';
import { NoRides } from '../cards/RideList';
import { type DaysHandle, RecyclerListView } from './RecyclerListView';
import { useHasRides } from './useHasRides';

/**
 * Lets the parent pass labels down to the list without holding the filter itself.
 */
export interface DailyRidesHandle {
  applyFilters(tags: readonly string[]): void;
}

interface DailyRidesProps {
  ref?: Ref<DailyRidesHandle>;
  vehicle: Values<'Bikes'>;
  isAO: boolean;
}

type DayReference = { rid?: number; sdt: number; vid: number };

/** A day of which the page is open already is not opened a second time. */
function useOpenDay() {
  const { navigate, reset, opened } = useNavigation();
  const open = (day: DayReference) => {
    const { button_click: events } = CL.analyticsEvents;
    const [shown] = opened('RideLog');
    // Only Android goes on to compare the days; elsewhere, or with no day open, navigation follows
    // at once.
    if (!shown || !platform.isAndroid) {
      navigate('RideLog', day);
      return;
    }
    // Both must match, since two vehicles can have rides on the same day.
    if (shown.sdt === day.sdt && shown.vid === day.vid) {
      CL.logCustom(events.export_vid_view_infobar_alreadyRideOpen);
      showToast(getLabel('RIDE_ALREADY_OPEN'), true);
      return;
    }
    CL.logCustom(events.export_vid_view_infobar_otherRideOpen);
    const change = () => {
      CL.logCustom(events.export_vid_view_infobar_alreadyRideOpen_Navigate);
      // Goes back to the list first, so the day that was open is closed before the new one is
      // shown.
      reset('Rides');
      navigate('RideLog', day);
    };
    showQuestion({
      mkey: 'navigateToDailyRide',
      title: getLabel('NAV_TO_OTHER_RIDE'),
      text: getLabel('NAV_TO_OTHER_RIDE_DESC'),
      no: getLabel('STAY_OPTION'),
      yes: getLabel('NAVIGATE'),
      onYes: change,
    });
  };
  // While the page is mounted, a day asked for by event goes through the same checks as a tapped
  // one.
  useEvents({ NAVIGATE_DAILY_RIDE: (day) => open(day as DayReference) });
  return open;
}

/** Why there is nothing to see. A tracker that was never heard may only lack its SIM card. */
function Empty({ vehicle, isOnline }: { vehicle: Values<'Bikes'>; isOnline: boolean }) {
  const { styles } = useTheme(makeStyles);
  // The card is plugged in from elsewhere and may be absent; then the plain text below is shown.
  const NimboRecharge = rideNeeds.get('NimboRecharge');
  // Once it is paid for, this gives way.
  useKeyValue(REALM_KEY_VALUE_KEYS.NIMBO_SIM_RECHARGED(vehicle.idx));
  if (NimboRecharge && !RDH.lastSeenMap[vehicle.idx]?.ts && lacksSim(vehicle)) {
    return (
      <View style={styles.empty}>
        <NimboRecharge vehicle={vehicle} />
      </View>
    );
  }
  // This layer covers the whole list, so it lets touches through; pulling down to refresh still
  // reaches the list beneath. The recharge card above keeps its touches, as it is there to be
  // used.
  return (
    <View pointerEvents="none" style={styles.empty}>
      <NoRides
        text={
          isOnline
            ? `${getLabel('NO_DAILY_RIDES_MSG_1')}\n${getLabel('NO_RIDES_MSG_2')}`
            : getLabel('UNABLE_TO_CONNECT')
        }
      />
    </View>
  );
}

/** The days of a vehicle, each with its way on the map and its figures. */
export function DailyRides({ ref, vehicle, isAO }: DailyRidesProps) {
  const { styles, theme } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  const { idx: vid } = vehicle;
  const list = useRef<DaysHandle>(null);
  const loader = useRef<ProgressHandle>(null);
  const isOnline = useOnline();
  // Has three values: true leaves the list uncovered, false puts Empty over it, and undefined,
  // while the answer is not known, shows the waiting text.
  const hasRides = useHasRides(vid, isOnline);
  const openDay = useOpenDay();
  // The ref is read when the filter is applied and not before, so a list that mounts later is
  // still found.
  useImperativeHandle(ref, () => ({ applyFilters: (tags) => list.current?.applyFilters(tags) }));
  useEffect(() => EE.emitEvent(EVENT_TYPES.COMP_MOUNT, 'rides'), []);
  // The vehicle may have gone on since the days were worked out.
  const isTracked = vehicle.prod === PRODUCTS.TarvoHW && !!vehicle.did;
  // Not read inside the effect below, but listed among its dependencies: a new day makes a new
  // callback, and so the effect runs again on a page that has kept the focus over midnight.
  const day = useToday();
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: at midnight another day begins
    useCallback(() => {
      // A tracker with a device id has today worked out anew; for other vehicles it is enough that
      // the list reads its days again.
      if (isTracked) DailyRide.instance.updateToday(vid);
      // Since midnight the latest day may not be today.
      else list.current?.refresh();
    }, [isTracked, vid, day]),
  );
  useEvents({
    SHOW_RIDES: () => list.current?.refresh(),
    ON_NATIVE_RIDE_STOP: () => list.current?.refresh(),
    // The sdt of the event goes through getSDTfromTS before it names a row, and only that row is
    // refreshed instead of the whole list.
    MC_TOGGLED: (isCapturing, { sdt }) =>
      list.current?.refreshOne(isCapturing, {
        sdt: getSDTfromTS(sdt),
        task: 'toggleDownloadIconVisibility',
      }),
  });

  const deleteDay = (sdt: number) => {
    // The ids are collected at the moment of the tap, so they are those the day has then. The list
    // is refreshed from the callback and not right after the call.
    const rides = ridesOfDay(vid, sdt).map(({ idx }) => idx);
    Rides.instance.alertDeleteRides({ vid, sdt, rides }, RIDE_TYPE.ONLINE, () =>
      list.current?.refresh(),
    );
  };
  const events = CL.analyticsEvents.button_click;
  // Typed over the actions a list can send, so a new action will not compile without an entry
  // here. The day is passed to each step, though updateFuel has no use for it.
  const taps: Readonly<Record<ListTap['action'], readonly [string, (sdt: number) => void]>> = {
    rideTap: [events.ride_tap_daily_rd, (sdt) => openDay({ sdt, vid })],
    topRightIcon: [events.ride_dlt_daily_rd, deleteDay],
    viewRides: [events.ride_cnt_daily_rd, (sdt) => navigate('OneDayRides', { sdt, vid, isAO })],
    updateFuel: [events.update_FL_daily_rd, () => navigate('FuelLog')],
  };
  const onTap = ({ action, sdt }: ListTap) => {
    // An action outside the table gives an empty pair, and then nothing is logged or done. A
    // rideTap on day 200 logs ride_tap_daily_rd and opens that day for this vehicle.
    const [event, act] = taps[action] ?? [];
    if (event) CL.logCustom(event);
    act?.(sdt);
  };
  // Progress is shown by the ProgressLoader, whose handle goes in here. That is why the
  // RefreshControl never counts as refreshing and has a transparent tint.
  const refresh = useHistoryRefresh(loader);
  return (
    <View style={styles.page}>
      <ProgressLoader ref={loader} fetchLabel={getLabel('FETCHING_RIDES')} />
      <DataplanCard />
      <View style={styles.page}>
        <RecyclerListView
          ref={list}
          type={RVAdapters.RideListType.id}
          data={{ vid, showFuelStats: hasFuelTank(vehicle) }}
          onTap={onTap}
          refreshControl={
            <RefreshControl refreshing={false} tintColor={theme.Transparent} onRefresh={refresh} />
          }
          withoutMatch={<NoRides text={getLabel('NO_RIDES_WITH_LABELS')} />}
          ending={<MissingDays onRetry={() => list.current?.refresh()} />}
        />
        {hasRides === false && <Empty vehicle={vehicle} isOnline={isOnline} />}
        {hasRides === undefined && (
          <Text style={styles.waiting}>
            {isOnline ? `${getLabel('LOADING')} …` : getLabel('UNABLE_TO_CONNECT')}
          </Text>
        )}
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1 },
    empty: { ...StyleSheet.absoluteFill, backgroundColor: theme.Background },
    waiting: {
      ...Typography.m,
      position: 'absolute',
      top: 24,
      left: 24,
      right: 24,
      textAlign: 'center',
    },
  });
