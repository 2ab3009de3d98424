/*
 * Lists the single rides of one day for one vehicle, from one of two sources. For a vehicle with
 * the product `TarvoHW` the native side is asked for the parts of the day and answers in a
 * callback; for other vehicles the rides are read from the store while rendering. Both ways end in
 * the same `RideList`, but only the first has a waiting state, a failure and a second try.
 */
import { useEffect, useReducer, useRef, useState } from 'react';
import { useEvents } from '../../../base/bus';
import { NativeBL, type RideRecord } from '../../../host';
import { getLabel, Realm, type Values } from '../../../store';
import { PRODUCTS, RIDE_TYPE, SECTION_DIFF_MINS } from '../../../store/constants';
import { trackerIn } from '../../../store/trackers';
import { stampToDate } from '../../../texts/dateTime';
import { type Fetching, useTables } from '../../../ui/hooks';
import { Fetched, Spinner } from '../../../ui/kit';
import { useParams } from '../../../ui/navigation';
import { useTheme } from '../../../ui/theme';
import { ridePictures } from '../../days/ridePictures';
import { fuelAt } from '../../needs';
import { shownRidesOfDay } from '../../own/rows';
import { Rides } from '../../Rides';
import { RideList } from '../cards/RideList';
import type { RecordedRide } from '../cards/RideSection';
import { useRideHeader } from '../day/useRideHeader';

const USER = 'rides of a day';

/** The parts of a day between the pauses of a vehicle with a tracker. */
function useSections(
  vehicle: Values<'Bikes'> | undefined,
  day: number,
): Fetching<readonly RideRecord[]> {
  const { theme } = useTheme();
  /** Null as long as nobody knows them. */
  const [sections, setSections] = useState<readonly RideRecord[] | null>();
  // Answers that come after the page has closed are dropped by this flag. The effect sets it
  // again, since its own cleanup leaves it false.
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
    // Nothing is asked for other products, so `isAsking` stays true for them; `OneDayRides` does
    // not use the result then.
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
  const again = () => {
    // Undefined shows the waiting state again. It also keeps DAILY_RIDE_DONE from asking a second
    // time meanwhile, as that event acts only on null.
    setSections(undefined);
    if (vehicle) ask(vehicle);
  };
  const failure = getLabel('UNABLE_TO_CONNECT');
  // Undefined means still asking, null means an answer without rides. An empty array is data, not
  // a failure.
  return { isAsking: sections === undefined, data: sections ?? undefined, failure, again };
}

/** The single rides of a day. */
export function OneDayRides() {
  const { vid, sdt } = useParams<'OneDayRides'>();
  const { theme } = useTheme();
  const [vehicle] = useState(() => Realm.objectForPrimaryKey('Bikes', vid)?.toJSON());
  // `payloadMap` is no React state, so a rising count forces the render that hands it on.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEvents({ SECTION_SNAPSHOT_UPDATED: redraw });
  useTables('Rides');
  const sections = useSections(vehicle, sdt);
  const isByPhone = vehicle?.prod !== PRODUCTS.TarvoHW;
  // The day is named in seconds and turned into milliseconds here: 1700000000 becomes
  // 1700000000000.
  useRideHeader(stampToDate(sdt * 1000));

  // Stays empty for a vehicle with a tracker, so `recorded.length > 1` offers no deletion there.
  const recorded = isByPhone ? shownRidesOfDay(vid, sdt).sorted('sdt', true).toJSON() : [];
  return (
    <Fetched<readonly RideRecord[] | readonly RecordedRide[]>
      of={isByPhone ? { data: recorded as RecordedRide[] } : sections}
      waiting={<Spinner size={35} color={theme.TextSecondary} />}
    >
      {(rides) => (
        <RideList
          selVeh={vehicle}
          rideType={RIDE_TYPE.ONLINE}
          getRides={() => rides}
          getExtraData={() => Rides.instance.payloadMap}
          // The last ride of a day goes with the day.
          shouldShowDelete={() => recorded.length > 1}
          onDeletePress={Rides.instance.alertDeleteRides}
        />
      )}
    </Fetched>
  );
}
