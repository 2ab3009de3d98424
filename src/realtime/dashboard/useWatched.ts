import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo, useReducer, useState } from 'react';
import { useEvents, type VehiclePing } from '../../base/bus';
import { RDH } from '../../base/services';
import { Vehicles } from '../../vehicles';
import { lastSeenOf } from '../live/sharedVehicles';
import { idOf, isOwn, type MapVehicle } from '../mapVehicle';
import { type Figures, ownFigures, WatchedRide } from './figures';

interface Watched {
  /** The last message, if there ever was one. */
  latest?: VehiclePing;
  figures: Figures;
  /** Where the vehicle is, as far as the phone knows. */
  street: string;
}

/** What is known of a vehicle, drawn again with each of its messages while the page is seen. */
export function useWatched(vehicle: MapVehicle): Watched {
  const vid = idOf(vehicle);
  const isMine = isOwn(vehicle);
  const isFocused = useIsFocused();
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const ride = useMemo(
    () => (isMine ? undefined : new WatchedRide(lastSeenOf(vid))),
    [isMine, vid],
  );
  const watch = (ping: VehiclePing) => {
    if (!ride || ping.vid !== vid || ping.lat == null) return;
    ride.add(ping);
    if (isFocused) redraw();
  };
  useEvents({
    COMPUTED_REALTIME_DATA: (record) => isFocused && isMine && record.vid === vid && redraw(),
    LIVE_SHARE_DETAILS: (ping) => ping.ignition && watch(ping),
    // A share that has just been opened begins with the answer to its subscription.
    LAST_SEEN_SHARED: (ping) => !ride?.last && watch(ping),
  });

  const seen = RDH.lastSeenMap[vid];
  const latest = ride ? ride.last : (RDH.computedDataMap[vid]?.ride.latestEvt ?? seen);
  const place = ride?.last ?? seen;
  const [street, setStreet] = useState('');
  useEffect(
    () =>
      Vehicles.instance.getAddressForCoordinates(
        { vid, lat: place?.lat, lng: place?.lng },
        setStreet,
      ),
    [vid, place],
  );
  return { latest, figures: ride?.figures ?? ownFigures(vid), street };
}
