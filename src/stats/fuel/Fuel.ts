import type { EventTable } from '../../base/bus';
import { Manager } from '../../base/Manager';
import { RDH } from '../../base/services';
import { Realm } from '../../store';
import { selectedVehicle } from '../../store/selected';
import { Common } from '../../users';
import * as changes from './changes';
import { getLatestPrice } from './cityPrice';
import { formatData } from './entries';
import { fillsOf, fuelAfter, fuelAfterFill, mileageAt, mileageOf, priceAt } from './figures';
import { saveMileage } from './mileage';
import { saveOdometer } from './odometer';
import { showTankCapacityModal } from './tank';

/** Litres, and when they were worked out, in epoch seconds. */
export interface RemainingFuel {
  remFuel?: number;
  remFuelTs?: number;
}

/** The log of the user's fill-ups, and what the vehicles burn. */
export class Fuel extends Manager<Fuel>() {
  protected override readonly events: EventTable = { STATIC_DATA_FETCHED: getLatestPrice };

  readonly validateData = changes.checkFuelLog;
  readonly formatData = formatData;
  readonly addFuelLog = changes.addFuelLog;
  readonly editFuelLog = changes.editFuelLog;
  readonly deleteFuelLog = changes.deleteFuelLog;
  readonly getAllFuelLogs = changes.getAllFuelLogs;
  readonly showTankCapacityModal = showTankCapacityModal;
  readonly saveMileage = saveMileage;
  readonly saveOdometer = saveOdometer;

  override init(): void {
    super.init();
    getLatestPrice();
  }

  /** Km per litre and rupees per litre at a moment in epoch seconds, as far as they are known. */
  getFuelCalcObj(vid: number, time: number): { mlg?: number; frate?: number } {
    const [mlg, frate] = [mileageAt(vid, time), priceAt(vid, time * 1000)];
    return { ...(mlg && { mlg }), ...(frate && { frate }) };
  }

  /** What was filled up between two times in epoch ms, and paid for it. */
  getFuelStatsByDur(vid: number, from: number, to: number) {
    const fills = fillsOf(vid).filtered('fdt >= $0 AND fdt <= $1', from, to);
    return { totalFuelAdded: fills.sum('fvol'), totalCost: fills.sum('fcost') };
  }

  /** Odometer and tank of the selected vehicle, of which only the last fill-up tells anything. */
  getRemFuelForVessa() {
    const vehicle = selectedVehicle();
    const fill = vehicle && fillsOf(vehicle.idx).at(0);
    const mileage = vehicle ? mileageOf(vehicle.idx) : 0;
    if (!mileage || !fill?.fvol) return { odo: 0, remFuel: 0, remKms: 0 };
    const filled = fill.odo ?? 0;
    const isLater = (vehicle?.odots ?? 0) >= fill.fdt && (vehicle?.odo ?? 0) >= filled;
    const odo = isLater ? (vehicle?.odo ?? 0) : filled;
    const remFuel = fuelAfter(fill.fvol, (odo - filled) * 1000, mileage);
    return { odo, remFuel, remKms: remFuel * mileage };
  }

  /**
   * Works out the fuel of a vehicle, by default of the selected one, and keeps it; nothing while the
   * phone works on the timeline.
   */
  calcRemFuel(
    { vid = selectedVehicle()?.idx ?? 0 }: { vid?: number } = {},
    callback?: (fuel: RemainingFuel) => void,
  ): void {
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
