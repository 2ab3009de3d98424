/*
 * Opens a day or a single ride from the route's parameters and hands it to DayView. Vehicle, rides
 * and first sums are worked out once, at the first drawing, and stay the same while the page is
 * open. Figures travel back from the map through DayView to hear, and from there into the buttons
 * of useDayButtons, which need both the whole and the chosen stretch.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EVENT_TYPES } from '../../../base/bus';
import { EE } from '../../../base/services';
import type { StretchFigures } from '../../../host/map';
import { getLabel, Realm } from '../../../store';
import { getWeekDay, stampToDate } from '../../../texts/dateTime';
import { Text } from '../../../ui/kit';
import { useParams } from '../../../ui/navigation';
import { AlertIcon } from '../../../ui/pictures';
import { Typography, useTheme } from '../../../ui/theme';
import { useDayButtons } from '../sendDay/useDayButtons';
import { DayView } from './DayView';
import { figuresOf, isTracked, ridesOf } from './rides';
import { useRideHeader } from './useRideHeader';

/**
 * The stamp is in seconds: stampToDate is given milliseconds, getWeekDay the seconds as they are.
 */
const titleOf = (sdt: number) => `${stampToDate(sdt * 1000, false, true)} ${getWeekDay(sdt, true)}`;

/** Tells the other pages which day is open, and the one that has opened it when it closes. */
function useMounted(sdt: number, backPressed?: (canOpen: boolean) => void) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each page
  useEffect(() => {
    EE.emitEvent(EVENT_TYPES.DAILY_RIDE_MOUNT_STATE, { mounted: true, sdt });
    // Runs when the page goes away, however it was left. RideList keeps ignoring taps until
    // backPressed(true) reaches it.
    return () => {
      EE.emitEvent(EVENT_TYPES.DAILY_RIDE_MOUNT_STATE, { mounted: false, sdt });
      backPressed?.(true);
    };
  }, []);
}

function Missing() {
  const { themeName } = useTheme();
  return (
    <View style={styles.missing}>
      <AlertIcon theme={themeName} />
      <Text style={styles.missingText}>{getLabel('RIDE_MISSING_TEXT')}</Text>
    </View>
  );
}

/** A vehicle's day, or a part of it. */
export function DayPage() {
  const params = useParams<'RideLog'>();
  const { vid, sdt, isSplitRide, isOffline, rideAbsent, drivingEvents, backPressed } = params;
  // toJSON makes a plain copy, so later changes in the database do not alter the open page. It is
  // undefined if no vehicle has this id.
  const [vehicle] = useState(() => Realm.objectForPrimaryKey('Bikes', vid)?.toJSON());
  const hasTracker = isTracked(vehicle);
  const [rides] = useState(() => ridesOf(vehicle, params));
  // Stays undefined until the map reports; the sums below go to DayView only and do not fill it.
  const [whole, setWhole] = useState<StretchFigures>();
  const [figures, setFigures] = useState<StretchFigures>();
  const [sums] = useState(() => figuresOf(vehicle, params));
  useMounted(sdt, backPressed);
  useRideHeader(titleOf(sdt));
  useDayButtons({
    vehicle,
    title: titleOf(sdt),
    sdt,
    rides,
    isPart: isSplitRide,
    whole,
    figures,
    isOffline,
  });
  // Placed after all hooks, since React needs the same hooks in the same order at each drawing.
  // The header is therefore set and the day announced for a missing ride as well.
  if (rideAbsent) return <Missing />;
  const hear = (shown: StretchFigures) => {
    // The first figures are those of all that was opened.
    setWhole((known) => known ?? shown);
    // Replaced at each report, while whole keeps the first one.
    setFigures(shown);
  };
  return (
    <DayView
      vehicle={vehicle}
      hasTracker={hasTracker}
      vid={vid}
      sdt={sdt}
      rides={rides}
      sums={sums}
      drivingEvents={drivingEvents}
      onFigures={hear}
    />
  );
}

const styles = StyleSheet.create({
  missing: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
  missingText: { ...Typography.l, lineHeight: 26, textAlign: 'center' },
});
