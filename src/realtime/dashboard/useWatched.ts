import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo, useReducer, useState } from 'react';
import { useEvents, type VehiclePing } from '../../base/bus';
import { RDH } from '../../base/services';
import { useOnline } from '../../net';
import { Vehicles } from '../../vehicles';
import { type Doing, doingNow } from '../data/doing';
import { idOf, isOwn, type MapVehicle } from '../mapVehicle';
import { type Figures, ownFigures, speedNow, WatchedRide } from './figures';

interface Watched {
  /** The last message, if there ever was one. */
  latest?: VehiclePing;
  doing: Doing;
  figures: Figures;
  /** Where the vehicle is, as far as the phone knows. */
  street: string;
}

const latestOf = (vid: number) => RDH.computedDataMap[vid]?.ride.latestEvt;

/** What is known of a vehicle, drawn again with each of its messages while the page is seen. */
export function useWatched(vehicle: MapVehicle): Watched {
  const vid = idOf(vehicle);
  const isMine = isOwn(vehicle);
  const isFocused = useIsFocused();
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const ride = useMemo(() => (isMine ? undefined : new WatchedRide(latestOf(vid))), [isMine, vid]);
  useEvents({
    COMPUTED_REALTIME_DATA: (record) => {
      if (record.vid !== vid) return;
      ride?.add(record.ride.latestEvt);
      if (isFocused) redraw();
    },
  });

  const place = RDH.lastSeenMap[vid];
  const [street, setStreet] = useState('');
  useEffect(
    () =>
      Vehicles.instance.getAddressForCoordinates(
        { vid, lat: place?.lat, lng: place?.lng },
        setStreet,
      ),
    [vid, place],
  );
  const doing = doingNow(vid, useOnline());
  const figures = ride
    ? { ...ride.figures, spd: speedNow(doing, ride.figures.spd) }
    : ownFigures(vid, doing);
  return { latest: latestOf(vid), doing, figures, street };
}
