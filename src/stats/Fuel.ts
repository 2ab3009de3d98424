import { Manager } from '../base/Manager';
import { RDH } from '../base/services';
import { Realm } from '../store';
import { Common } from '../users';
import { fillsOf, fuelAfter, fuelAfterFill, mileageOf } from './remainingFuel';

/** Litres, and when they were worked out, in epoch seconds. */
export interface RemainingFuel {
  remFuel?: number;
  remFuelTs?: number;
}

/** What the user's vehicles burn. */
export class Fuel extends Manager<Fuel>() {
  /** Works out a vehicle's fuel and keeps it; nothing while the phone works on the timeline. */
  calcRemFuel({ vid }: { vid: number }, callback?: (fuel: RemainingFuel) => void): void {
    const vehicle = Realm.objectForPrimaryKey('Bikes', vid);
    if (!vehicle || Common.instance.timelineHelper.getJobState()) return;
    const keep = (remFuel: number): number => {
      const remFuelTs = Math.floor(Date.now() / 1000);
      // Its way may have taken a while to come.
      const row = Realm.objectForPrimaryKey('Bikes', vid);
      if (row) Realm.write(() => Object.assign(row, { remFuel, remFuelTs }));
      return remFuelTs;
    };

    const fills = fillsOf(vid);
    const newest = fills.at(0);
    if (!newest) {
      keep(0);
      callback?.({});
      return;
    }
    const mileage = mileageOf(vid);
    if (!mileage) {
      callback?.({ remFuel: 0, remFuelTs: 0 });
      return;
    }
    const litres = fuelAfterFill([...fills], mileage, vehicle.tcap);
    const end = (metres: number) => {
      const remFuel = fuelAfter(litres, metres, mileage);
      const remFuelTs = keep(remFuel);
      callback?.({ remFuel, remFuelTs });
    };
    const live = RDH.computedDataMap[vid]?.fuel;
    // What the live data has measured may still be the way since the fill-up before.
    if (live?.dstTs === newest.fdt) end(live.dst);
    else {
      Common.instance.stats.fetchIgnOnDst(vid, Math.floor(newest.fdt / 1000), (_error, figures) => {
        if (figures) end(figures.distance);
        // To take an unknown way for none would promise fuel that has been burnt.
        else callback?.({ remFuel: vehicle.remFuel ?? 0, remFuelTs: vehicle.remFuelTs ?? 0 });
      });
    }
  }
}
