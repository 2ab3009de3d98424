import { useIsFocused } from '@react-navigation/native';
import { useReducer } from 'react';
import { useEvents } from '../../../base/bus';
import { RDH } from '../../../base/services';
import { Realm } from '../../../store';
import { isAppOnly } from '../../../store/selected';
import { useTables } from '../../../ui/hooks';
import { Fuel } from '../Fuel';
import { fillsOf, mileageOf } from '../figures';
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
    ...(isAppOnly(vehicle)
      ? inTank(tank, Fuel.instance.getRemFuelForVessa().remFuel)
      : fuelLeft(tank)),
    /** Km on the odometer, and those since the last fill-up. */
    odometer: live?.odoDst ?? 0,
    kmSinceFill: (live?.fuel.dst ?? 0) / 1000,
    kmPerLitre: mileageOf(vid),
    hasOwnMileage: !!vehicle?.mlg,
    lastFill: fillsOf(vid).at(0)?.fvol ?? 0,
  };
}

export type Tank = ReturnType<typeof useTank>;
