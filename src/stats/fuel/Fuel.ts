import type { EventTable } from '../../base/bus';
import type { FuelFigures } from '../../base/fuel';
import { Manager } from '../../base/Manager';
import { Realm } from '../../store';
import { selectedVehicle } from '../../store/selected';
import { Common } from '../../users';
import * as changes from './changes';
import { getLatestPrice } from './cityPrice';
import { formatData } from './entries';
import { fillsOf, fuelAfter, fuelAt, mileageOf } from './figures';
import { readTank } from './gauges';
import { saveMileage } from './mileage';
import { saveOdometer } from './odometer';
import { priceRides } from './ridePrices';
import { showTankCapacityModal } from './tank';

/** Litres, and when they were worked out, in epoch seconds. */
interface RemainingFuel {
  remFuel?: number;
  remFuelTs?: number;
}

/** The log of the user's fill-ups, and what the vehicles burn. */
export class Fuel extends Manager<Fuel>() {
  protected override readonly events: EventTable = {
    STATIC_DATA_FETCHED: () => getLatestPrice(),
    BIKE_SELECTED: (vehicle) => getLatestPrice(Realm.objectForPrimaryKey('Bikes', vehicle?.idx)),
  };

  readonly validateData = changes.checkFuelLog;
  readonly formatData = formatData;
  readonly addFuelLog = changes.addFuelLog;
  readonly editFuelLog = changes.editFuelLog;
  readonly deleteFuelLog = changes.deleteFuelLog;
  readonly getAllFuelLogs = changes.getAllFuelLogs;
  readonly showTankCapacityModal = showTankCapacityModal;
  readonly saveMileage = saveMileage;
  readonly saveOdometer = saveOdometer;

  private stopPricing?: () => void;

  override init(): void {
    super.init();
    this.stopPricing = priceRides();
    getLatestPrice();
  }

  override deinit(): void {
    super.deinit();
    this.stopPricing?.();
  }

  /** Km per litre and rupees per litre at a moment in epoch seconds, as far as they are known. */
  getFuelCalcObj(vid: number, time: number): FuelFigures {
    return fuelAt(vid)(time);
  }

  /** What was filled up between two times in epoch ms, and paid for it. */
  getFuelStatsByDur(vid: number, from: number, to: number) {
    const fills = fillsOf(vid).filtered('fdt >= $0 AND fdt <= $1', from, to);
    return { totalFuelAdded: fills.sum('fvol'), totalCost: fills.sum('fcost') };
  }

  /**
   * Odometer and tank of a vehicle without a tracker, of which only the last fill-up tells anything;
   * nothing without one.
   */
  getRemFuelForVessa(vehicle = selectedVehicle()) {
    const fill = vehicle && fillsOf(vehicle.idx).at(0);
    const mileage = vehicle ? mileageOf(vehicle.idx) : 0;
    if (!mileage || !fill?.fvol) return undefined;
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
  async calcRemFuel(
    { vid = selectedVehicle()?.idx ?? 0 }: { vid?: number } = {},
    callback: (fuel: RemainingFuel) => void = () => {},
  ): Promise<void> {
    const isKnown = !!Realm.objectForPrimaryKey('Bikes', vid);
    if (!isKnown || Common.instance.timelineHelper.getJobState()) return;
    const { filled, kmPerLitre, litres } = await readTank(vid);
    if (filled && !kmPerLitre) return callback({ remFuel: 0, remFuelTs: 0 });
    // The way since the fill-up may have taken a while to come.
    const vehicle = Realm.objectForPrimaryKey('Bikes', vid);
    const remFuel = filled ? litres : 0;
    // To take an unknown way for none would promise fuel that has been burnt.
    // Every screen that shows the vehicle is drawn again after a change.
    if (vehicle && remFuel !== undefined && remFuel !== vehicle.remFuel) {
      const remFuelTs = Math.floor(Date.now() / 1000);
      Realm.write(() => Object.assign(vehicle, { remFuel, remFuelTs }));
    }
    callback(filled ? { remFuel: vehicle?.remFuel ?? 0, remFuelTs: vehicle?.remFuelTs ?? 0 } : {});
  }
}
