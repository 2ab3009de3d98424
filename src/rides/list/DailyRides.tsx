/*
 * Shows the days of one vehicle in a list and leads each tap to a page or an action. The list is
 * steered through its ref: filters, refreshes and changes to a single day arrive as calls, many of
 * them set off by events from elsewhere. Whether the phone knows a ride at all is asked
 * separately, and the answer decides what lies over the list. Days are opened through useOpenDay,
 * which learns from the day page's own events whether one is open already.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';
import { EVENT_TYPES, useEvents } from '../../base/bus';
import { CL, EE, RDH } from '../../base/services';
import { getSDTfromTS } from '../../base/time/dates';
import { NativeBL, platform, showToast } from '../../host';
import type { ListTap } from '../../host/rideList/types';
import { getLabel, type Values } from '../../store';
import { RIDE_TYPE, RVAdapters } from '../../store/constants';
import { checkCNGVehicle, checkElectricVehicle, checkTarvoDevice } from '../../store/trackers';
import { showDialog } from '../../ui/dialogs';
import { Text } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { ActivateSIMCard, DataplanCard, lacksSim } from '../../vehicles';
import { NoRides } from '../cards/RideList';
import { ridesOfDay } from '../own/rows';
import { Rides } from '../Rides';
import { TimelineHelper } from '../TimelineHelper';
import { type ProgressHandle, ProgressLoader } from './ProgressLoader';
import { type DaysHandle, RecyclerListView } from './RecyclerListView';

export interface DailyRidesHandle {
  applyFilters(tags: readonly string[]): void;
}

interface DailyRidesProps {
  ref?: Ref<DailyRidesHandle>;
  vehicle: Values<'Bikes'>;
  isAO: boolean;
}

type DayReference = { rid?: number; sdt: number; vid: number };

/** Whether the phone knows a day with a ride; undefined until it has said so. */
function useHasRides(vid: number): boolean | undefined {
  // Fed from two sides: one question to the phone for each vehicle, and the count events that
  // follow. Whichever speaks last wins.
  const [hasRides, setHasRides] = useState<boolean>();
  useEvents({ SERVER_DAILY_RIDE_COUNT: ({ count }) => setHasRides(count !== 0) });
  useEffect(() => {
    // An answer may come after the page has closed or the vehicle has changed; the flag makes such
    // a late one count for nothing.
    let isOpen = true;
    NativeBL.getSdtOfLatestRide(vid, (sdt) => isOpen && setHasRides(!!sdt));
    return () => {
      isOpen = false;
    };
  }, [vid]);
  return hasRides;
}

/** A day of which the page is open behind the tabs is not opened a second time. */
function useOpenDay() {
  const { navigate, reset } = useNavigation();
  // A ref is enough, since nothing drawn depends on it and open reads the latest value at the
  // moment of the tap.
  const shown = useRef<{ mounted: boolean; sdt?: number | null }>(undefined);
  const open = (day: DayReference) => {
    const { button_click: events } = CL.analyticsEvents;
    // Only Android goes on to compare days; elsewhere, or with no day page open, the day is opened
    // straight away.
    if (!shown.current?.mounted || !platform.isAndroid) {
      navigate('RideLog', day);
      return;
    }
    if (shown.current.sdt === day.sdt) {
      CL.logCustom(events.export_vid_view_infobar_alreadyRideOpen);
      showToast(getLabel('RIDE_ALREADY_OPEN'), true);
      return;
    }
    CL.logCustom(events.export_vid_view_infobar_otherRideOpen);
    // Runs only when the user agrees. Going back to Rides comes first, so that the new day is not
    // stacked on the one still open.
    const change = () => {
      CL.logCustom(events.export_vid_view_infobar_alreadyRideOpen_Navigate);
      reset('Rides');
      navigate('RideLog', day);
    };
    showDialog({
      title: getLabel('NAV_TO_OTHER_RIDE'),
      body: { text: getLabel('NAV_TO_OTHER_RIDE_DESC') },
      butConfig: {
        mkey: 'navigateToDailyRide',
        buttons: [
          { title: getLabel('STAY_OPTION') },
          { title: getLabel('NAVIGATE'), positive: true, onPress: change },
        ],
      },
    });
  };
  // Requests from other parts of the app pass through the same checks as a tap in the list.
  useEvents({
    NAVIGATE_DAILY_RIDE: (day) => open(day as DayReference),
    DAILY_RIDE_MOUNT_STATE: (screen) => {
      shown.current = screen;
    },
  });
  return open;
}

/** Why there is nothing to see. A tracker that was never heard may only lack its SIM card. */
function Empty({ vehicle }: { vehicle: Values<'Bikes'> }) {
  const { styles } = useTheme(makeStyles);
  // No entry for the vehicle, or one without a time, means that it was never heard. The SIM card
  // is offered only if all four conditions below hold.
  const wasHeard = !!RDH.lastSeenMap[vehicle.idx]?.ts;
  if (vehicle.did && !wasHeard && !checkTarvoDevice(vehicle.idx) && lacksSim(vehicle)) {
    return (
      <View style={[styles.empty, styles.sim]}>
        <ActivateSIMCard vehicle={vehicle} />
      </View>
    );
  }
  // Touches pass through this cover to the list beneath, so pulling down to refresh still works.
  // The SIM card above has to take touches itself.
  return (
    <View pointerEvents="none" style={styles.empty}>
      <NoRides text={`${getLabel('NO_DAILY_RIDES_MSG_1')}\n${getLabel('NO_RIDES_MSG_2')}`} />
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
  const hasRides = useHasRides(vid);
  const openDay = useOpenDay();
  useImperativeHandle(ref, () => ({ applyFilters: (tags) => list.current?.applyFilters(tags) }));
  useEffect(() => EE.emitEvent(EVENT_TYPES.COMP_MOUNT, 'rides'), []);
  useEvents({
    SHOW_RIDES: () => list.current?.refresh(),
    ON_NATIVE_RIDE_STOP: () => list.current?.refresh(),
    // The event carries the time of a ride, while the list needs the start of a day: a ride from
    // half past six in the evening is traced back to the start of that day. Only that day is
    // changed, not the whole list.
    MC_TOGGLED: (isCapturing, { sdt }) =>
      list.current?.refreshOne(isCapturing, {
        sdt: getSDTfromTS(sdt),
        task: 'toggleDownloadIconVisibility',
      }),
  });

  // The ids are collected at the tap. The list is refreshed by the callback and not right after
  // the call, as the user may still have to confirm.
  const deleteDay = (sdt: number) => {
    const rides = ridesOfDay(vid, sdt).map(({ idx }) => idx);
    Rides.instance.alertDeleteRides({ vid, sdt, rides }, RIDE_TYPE.ONLINE, () =>
      list.current?.refresh(),
    );
  };
  const events = CL.analyticsEvents.button_click;
  // Pairs each action of the list with the event to log and the step to take; an action missing
  // here is ignored by onTap.
  const taps: Readonly<Record<ListTap['action'], readonly [string, (sdt: number) => void]>> = {
    rideTap: [events.ride_tap_daily_rd, (sdt) => openDay({ sdt, vid })],
    topRightIcon: [events.ride_dlt_daily_rd, deleteDay],
    viewRides: [events.ride_cnt_daily_rd, (sdt) => navigate('OneDayRides', { sdt, vid, isAO })],
    updateFuel: [events.update_FL_daily_rd, () => navigate('FuelLog')],
  };
  const onTap = ({ action, sdt }: ListTap) => {
    const [event, act] = taps[action] ?? [];
    if (event) CL.logCustom(event);
    act?.(sdt);
  };
  // RefreshControl stays at false with a transparent tint, so the progress of a pull is left to
  // ProgressLoader.
  const refresh = () => {
    loader.current?.onRefresh();
    TimelineHelper.instance.startTimelineJob();
  };
  // The list stays mounted in all three states of hasRides: false covers it with the reason,
  // undefined puts a waiting text over it, and true leaves it bare.
  return (
    <View style={styles.page}>
      <ProgressLoader ref={loader} fetchLabel={getLabel('FETCHING_RIDES')} />
      <DataplanCard />
      <View style={styles.page}>
        <RecyclerListView
          ref={list}
          type={RVAdapters.RideListType.id}
          data={{ vid, showFuelStats: !checkElectricVehicle(vid) && !checkCNGVehicle(vid) }}
          onTap={onTap}
          refreshControl={
            <RefreshControl refreshing={false} tintColor={theme.Transparent} onRefresh={refresh} />
          }
        />
        {hasRides === false && <Empty vehicle={vehicle} />}
        {hasRides === undefined && <Text style={styles.waiting}>{`${getLabel('LOADING')} …`}</Text>}
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1 },
    empty: { ...StyleSheet.absoluteFill, backgroundColor: theme.Background },
    sim: { padding: 16 },
    waiting: { ...Typography.m, position: 'absolute', top: 24, alignSelf: 'center' },
  });
