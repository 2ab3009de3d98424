/*
 * Lists rides and opens the tapped one on the RideLog page. The rides are not kept in state:
 * getRides is called at each drawing, and a counter forces a new drawing when an event names this
 * vehicle or a deletion is done. The vehicle's product decides whether a row is a RideCard with
 * pictures or a RideSection with an optional delete button, and also how the ride is identified to
 * the page that opens. Without rides NoRides takes the list's place.
 */
import { useReducer, useRef } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useEvents } from '../../../base/bus';
import { CL } from '../../../base/services';
import type { RideRecord } from '../../../host';
import { getLabel, type Values } from '../../../store';
import { PRODUCTS, RIDE_TYPE } from '../../../store/constants';
import { selectedVehicle } from '../../../store/selected';
import { Text } from '../../../ui/kit';
import { useNavigation } from '../../../ui/navigation';
import { WaitRideIcon } from '../../../ui/pictures';
import { Typography, useTheme } from '../../../ui/theme';
import type { RideSet } from '../../own/deleting';
import { RideCard, type RidePicture } from './RideCard';
import { type RecordedRide, RideSection } from './RideSection';

/**
 * The list key is idx where a ride has one and the start time otherwise, so starts have to differ
 * among rides without idx.
 */
type Ride = RideRecord | RecordedRide;

interface RideListProps {
  /** Read anew at each drawing. */
  getRides: () => readonly Ride[];
  /** Pictures by the start of their ride. */
  getExtraData?: () => Readonly<Record<number, RidePicture | undefined>>;
  /**
   * Matters only for rides by the phone: it sets isOffline for the opened page and is passed on to
   * onDeletePress.
   */
  rideType?: number;
  onDeletePress?: (rides: RideSet, type: number, done: () => void) => void;
  /**
   * The delete button needs both this and onDeletePress; if either is left out, no row has one.
   */
  shouldShowDelete?: (ride: RecordedRide) => boolean;
  /** Whose rides they are; the selected vehicle's by default. */
  selVeh?: Values<'Bikes'>;
  /** What is said when there are none. */
  emptyText?: string;
}

/** What is shown while there are no rides. */
export function NoRides({ text = getLabel('NO_RIDES_MSG_2') }: { text?: string }) {
  const { themeName } = useTheme();
  // The icon is a square with sides of a third of the window's height.
  const { height } = useWindowDimensions();
  return (
    <View style={styles.empty}>
      <WaitRideIcon theme={themeName} width={height / 3} height={height / 3} />
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

/** Rides to choose from, each of which opens on the map. */
export function RideList({
  getRides,
  getExtraData,
  rideType = RIDE_TYPE.ONLINE,
  onDeletePress,
  shouldShowDelete,
  selVeh = selectedVehicle()?.toJSON(),
  emptyText,
}: RideListProps) {
  const { navigate } = useNavigation();
  // The count itself is never read; a changed number is what makes React draw again and so call
  // getRides anew.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const isForVehicle = ({ vid }: { vid?: number }) => vid === selVeh?.idx && redraw();
  useEvents({
    SHOW_RIDES: isForVehicle,
    ON_NATIVE_RIDE_STOP: isForVehicle,
    ON_LOCAL_RIDE_REFRESH: isForVehicle,
  });
  /** A second tap while the ride opens does nothing. */
  const isOpen = useRef(false);
  // The casts below rest on this: for such a vehicle getRides has to return recorded rides, for
  // others tracker rides.
  const isByPhone = selVeh?.prod === PRODUCTS.TarvoAO;
  const open = (ride: Ride) => {
    // Logged ahead of the check, so a tap that opens nothing is counted as well.
    CL.logCustom(CL.analyticsEvents.button_click.dailyRides_SectionOpen);
    if (isOpen.current) return;
    isOpen.current = true;
    // A recorded ride is found by its idx, a tracker's by its end together with the start given
    // below.
    const own = isByPhone
      ? { rid: (ride as RecordedRide).idx, isOffline: rideType === RIDE_TYPE.OFFLINE }
      : { edt: ride.edt };
    navigate('RideLog', {
      vid: ride.vid,
      sdt: ride.sdt,
      isSplitRide: true,
      // DayPage calls this with true as it closes, which unlocks the list; until then further taps
      // are ignored.
      backPressed: (canOpen: boolean) => {
        isOpen.current = !canOpen;
      },
      ...own,
    });
  };
  const rides = getRides();
  // Also given to the FlatList as extraData, so that a new set of pictures counts as a change even
  // when the rides are the same.
  const pictures: Readonly<Record<number, RidePicture | undefined>> = getExtraData?.() ?? {};
  if (!rides.length) return <NoRides text={emptyText} />;
  return (
    <FlatList
      data={rides}
      extraData={pictures}
      keyExtractor={(ride) => String('idx' in ride ? ride.idx : ride.sdt)}
      initialNumToRender={4}
      contentContainerStyle={isByPhone && styles.byPhone}
      renderItem={({ item }) => {
        const press = () => open(item);
        if (!isByPhone) {
          return <RideCard stats={item as RideRecord} meta={pictures[item.sdt]} onPress={press} />;
        }
        const ride = item as RecordedRide;
        // The list's redraw goes along as the done callback, since a deletion by itself changes no
        // state here.
        const remove = () => onDeletePress?.({ rides: [ride.idx] }, rideType, redraw);
        return (
          <RideSection
            stats={ride}
            onPress={press}
            onDelete={onDeletePress && shouldShowDelete?.(ride) ? remove : undefined}
          />
        );
      }}
    />
  );
}

const styles = StyleSheet.create({
  byPhone: { paddingHorizontal: 16 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  text: { ...Typography.l, lineHeight: 28, textAlign: 'center' },
});
