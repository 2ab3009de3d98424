import { useEffect, useReducer, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEvents } from '../../../base/bus';
import { NativeBL, type RideRecord } from '../../../host';
import { getLabel, Realm, type Values } from '../../../store';
import { PRODUCTS, RIDE_TYPE, SECTION_DIFF_MINS } from '../../../store/constants';
import { trackerIn } from '../../../store/trackers';
import { stampToDate } from '../../../texts/dateTime';
import { useTables } from '../../../ui/hooks';
import { Spinner } from '../../../ui/kit';
import { useParams } from '../../../ui/navigation';
import { useTheme } from '../../../ui/theme';
import { ridePictures } from '../../days/ridePictures';
import { fuelAt } from '../../needs';
import { shownRidesOfDay } from '../../own/rows';
import { Rides } from '../../Rides';
import { NoRides, RideList } from '../cards/RideList';
import type { RecordedRide } from '../cards/RideSection';
import { useRideHeader } from '../day/useRideHeader';

const USER = 'rides of a day';

/**
 * The parts of a day between the pauses of a vehicle with a tracker; undefined while they are fetched,
 * and null as long as nobody knows them.
 */
function useSections(vehicle: Values<'Bikes'> | undefined, day: number) {
  const { theme } = useTheme();
  const [sections, setSections] = useState<readonly RideRecord[] | null>();
  const isOpen = useRef(true);
  const ask = ({ idx }: Values<'Bikes'>) =>
    NativeBL.getDailyRideSections(
      idx,
      day,
      SECTION_DIFF_MINS,
      { frate: fuelAt(idx, day).frate ?? 0 },
      !trackerIn(idx).knowsIgnition,
      false,
      theme.Primary,
      (rides) =>
        isOpen.current &&
        setSections(rides && [...rides].sort((one, other) => other.sdt - one.sdt)),
    );
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page shows one day
  useEffect(() => {
    if (vehicle?.prod !== PRODUCTS.TarvoHW) return undefined;
    isOpen.current = true;
    // The latest ride may have been drawn for another page, and have gone on since.
    Rides.instance.payloadMap = {};
    ridePictures.hold(USER);
    ask(vehicle);
    return () => {
      isOpen.current = false;
      ridePictures.release(USER);
      Rides.instance.payloadMap = {};
    };
  }, []);
  // The phone has caught up with the servers.
  useEvents({ DAILY_RIDE_DONE: () => vehicle && sections === null && ask(vehicle) });
  return sections;
}

/** The single rides of a day. */
export function OneDayRides() {
  const { vid, sdt } = useParams<'OneDayRides'>();
  const { theme } = useTheme();
  const [vehicle] = useState(() => Realm.objectForPrimaryKey('Bikes', vid)?.toJSON());
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEvents({ SECTION_SNAPSHOT_UPDATED: redraw });
  useTables('Rides');
  const sections = useSections(vehicle, sdt);
  const isByPhone = vehicle?.prod !== PRODUCTS.TarvoHW;
  useRideHeader(stampToDate(sdt * 1000));

  if (!isByPhone && !sections) {
    if (sections === null) return <NoRides text={getLabel('UNABLE_TO_CONNECT')} />;
    return (
      <View style={styles.waiting}>
        <Spinner size={35} color={theme.TextSecondary} />
      </View>
    );
  }
  const recorded = isByPhone ? shownRidesOfDay(vid, sdt).sorted('sdt', true).toJSON() : [];
  return (
    <RideList
      selVeh={vehicle}
      rideType={RIDE_TYPE.ONLINE}
      getRides={() => (isByPhone ? (recorded as RecordedRide[]) : (sections ?? []))}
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
