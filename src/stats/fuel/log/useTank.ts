import { useIsFocused } from '@react-navigation/native';
import { useReducer } from 'react';
import { useEvents } from '../../../base/bus';
import { RDH } from '../../../base/services';
import { Realm } from '../../../store';
import { isAppOnly } from '../../../store/selected';
import { useTables } from '../../../ui/hooks';
import { Fuel } from '../Fuel';
import { fillsOf, mileageOf, readingBefore } from '../figures';
import { fuelLeft, inTank } from '../gauges';

/** What a vehicle's tank and odometer say, drawn again whenever that changes. */
export function useTank(vid: number) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const isFocused = useIsFocused();
  useTables('Bikes', 'FuelLogs', 'Mileages');
  useEvents({
    CALCULATE_FUEL_STATS: () => redraw(),
    COMPUTED_REALTIME_DATA: (record) => {
      if (record.vid === vid && isFocused) redraw();
    },
  });

  const vehicle = Realm.objectForPrimaryKey('Bikes', vid);
  const live = RDH.computedDataMap[vid];
  const tank = { idx: vid, tcap: vehicle?.tcap ?? null, remFuel: vehicle?.remFuel ?? null };
  return {
    /** Absent when nobody knows; so are the metres since the last fill-up. */
    left: isAppOnly(vehicle)
      ? inTank(tank, Fuel.instance.getRemFuelForVessa(vehicle)?.remFuel)
      : fuelLeft(tank),
    metresSinceFill: live?.fuel.dstTs ? live.fuel.dst : undefined,
    /** Km on the odometer: until the way since is known, those of the last reading. */
    odometer: Math.max(live?.odoDst ?? 0, readingBefore(vid)?.km ?? 0),
    kmPerLitre: mileageOf(vid),
    hasOwnMileage: !!vehicle?.mlg,
    lastFill: fillsOf(vid).at(0)?.fvol,
  };
}

export type Tank = ReturnType<typeof useTank>;
