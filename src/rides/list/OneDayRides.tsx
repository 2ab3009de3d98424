/*
 * Shows the rides of one vehicle on one day, from one of two sources. For a TarvoHW vehicle,
 * useSections asks the native side once, and a spinner stands until the callback has answered; for
 * others the rides are read from Realm at each render. The extra data of the list lies in
 * Rides.instance.payloadMap, which is not React state, so an event has to force the redraw.
 */
import { useEffect, useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EVENT_TYPES, useEvents } from '../../base/bus';
import { EE } from '../../base/services';
import { NativeBL, type RideRecord } from '../../host';
import { Realm, type Values } from '../../store';
import { PRODUCTS, RIDE_TYPE, SECTION_DIFF_MINS } from '../../store/constants';
import { checkTarvoWisp } from '../../store/trackers';
import { stampToDate } from '../../texts/dateTime';
import { Spinner } from '../../ui/kit';
import { useNavigation, useParams } from '../../ui/navigation';
import { useTheme } from '../../ui/theme';
import { RideList } from '../cards/RideList';
import type { RecordedRide } from '../cards/RideSection';
import { ridePictures } from '../days/ridePictures';
import { fuelAt } from '../needs';
import { ridesOfDay } from '../own/rows';
import { Rides } from '../Rides';

const USER = 'rides of a day';

/** The parts of a day between the pauses of a vehicle with a tracker; undefined while they are fetched. */
function useSections(vehicle: Values<'Bikes'> | undefined, day: number): RideRecord[] | undefined {
  const { theme } = useTheme();
  const [sections, setSections] = useState<RideRecord[]>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page shows one day
  useEffect(() => {
    // Other vehicles leave before hold, so they have nothing to release; their sections stay
    // undefined, which the page does not take for waiting.
    if (vehicle?.prod !== PRODUCTS.TarvoHW) return undefined;
    let isOpen = true;
    const { idx } = vehicle;
    ridePictures.hold(USER);
    // An answer that comes after the page has closed is dropped. Null becomes an empty list, so
    // that the spinner ends, and the latest part comes first.
    NativeBL.getDailyRideSections(
      idx,
      day,
      SECTION_DIFF_MINS,
      { frate: fuelAt(idx, day).frate ?? 0 },
      checkTarvoWisp(idx),
      false,
      theme.Primary,
      (rides) =>
        isOpen && setSections([...(rides ?? [])].sort((one, other) => other.sdt - one.sdt)),
    );
    // The map outlives the page, so it is emptied here to keep these entries from the next one.
    return () => {
      isOpen = false;
      ridePictures.release(USER);
      Rides.instance.payloadMap = {};
    };
  }, []);
  return sections;
}

/** The single rides of a day. */
export function OneDayRides() {
  const { vid, sdt } = useParams<'OneDayRides'>();
  const { goBack } = useNavigation();
  const { theme } = useTheme();
  // A plain snapshot, taken once: later changes to the row don't show here. A missing vehicle
  // gives undefined and is treated below as one without a tracker.
  const [vehicle] = useState(() => Realm.objectForPrimaryKey('Bikes', vid)?.toJSON());
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEvents({ SECTION_SNAPSHOT_UPDATED: redraw });
  const sections = useSections(vehicle, sdt);
  const isByPhone = vehicle?.prod !== PRODUCTS.TarvoHW;

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each page
  useEffect(() => {
    EE.emitEvent(EVENT_TYPES.ON_NAV_P_TAB_BAR, 'OneDayRides', stampToDate(sdt * 1000));
    EE.emitEvent(EVENT_TYPES.HIDE_REC_VIA_HEADER, true);
    if (isByPhone) EE.emitEvent(EVENT_TYPES.ON_NAV_BACK, goBack);
    return () => {
      EE.emitEvent(EVENT_TYPES.HIDE_REC_VIA_HEADER);
      if (isByPhone) EE.emitEvent(EVENT_TYPES.ON_NAV_BACK);
    };
  }, []);

  if (!isByPhone && !sections) {
    return (
      <View style={styles.waiting}>
        <Spinner size={35} color={theme.TextSecondary} />
      </View>
    );
  }
  // toJSON gives a plain array, so reverse leaves the stored rides alone. With a tracker the list
  // is empty, and deleting is therefore not offered.
  const recorded = isByPhone ? (ridesOfDay(vid, sdt).toJSON().reverse() as RecordedRide[]) : [];
  return (
    <RideList
      selVeh={vehicle}
      rideType={RIDE_TYPE.ONLINE}
      getRides={() => (isByPhone ? recorded : (sections ?? []))}
      getExtraData={() => Rides.instance.payloadMap}
      // The last ride of a day goes with the day.
      shouldShowDelete={() => recorded.length > 1}
      onDeletePress={Rides.instance.alertDeleteRides}
    />
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
