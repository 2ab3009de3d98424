import type { ComputedRealtimeData } from '../../base/bus';
import { Fuel, fillsOf, fuelAfter, fuelAfterFill, mileageOf, Stats } from '../../stats';
import { Realm, type Row } from '../../store';

/** Nothing when nobody knows. */
const metresSince = (vid: number, time: number): Promise<number | undefined> =>
  new Promise((resolve) =>
    Stats.instance.fetchIgnOnDst(vid, Math.floor(time / 1000), (_error, figures) =>
      resolve(figures?.distance),
    ),
  );

/** The newest reading of the odometer: the user's own, or that of the last fill-up. */
function odometer(vehicle: Row<'Bikes'>, lastFill: Row<'FuelLogs'> | undefined) {
  const { odo, odots } = vehicle;
  if (odots && odots > (lastFill?.fdt ?? 0)) return { km: odo ?? 0, time: odots };
  return lastFill?.odo ? { km: lastFill.odo, time: lastFill.fdt } : undefined;
}

/** Reckons each vehicle's fuel and odometer from their last readings and the way since. */
export class Gauges {
  /** By vehicle, in km per litre; another object after each new reading. */
  private readonly mileages: Record<number, { kmPerLitre: number }> = {};

  /** Reads what is kept about the vehicle and measures the way since; resolves when it is known. */
  async read(record: ComputedRealtimeData, vid: number): Promise<void> {
    const vehicle = Realm.objectForPrimaryKey('Bikes', vid);
    if (!vehicle) return;
    const fills = fillsOf(vid);
    const lastFill = fills.at(0);
    const reading = odometer(vehicle, lastFill);
    const mileage = { kmPerLitre: mileageOf(vid) };
    this.mileages[vid] = mileage;
    const filled = lastFill?.fdt;
    const litres = fuelAfterFill([...fills], mileage.kmPerLitre, vehicle.tcap);

    const [sinceFill, sinceReading] = await Promise.all([
      filled ? metresSince(vid, filled) : 0,
      reading ? metresSince(vid, reading.time) : 0,
    ]);
    if (this.mileages[vid] !== mileage) return;
    record.odoDst = (reading?.km ?? 0) + (sinceReading ?? 0) / 1000;
    // Without the way since the fill-up, what was last worked out still says most.
    if (sinceFill === undefined) return;
    Object.assign(record.fuel, { dst: sinceFill, dstTs: filled, remFuelFrmLastRefuel: litres });
    this.reckon(record, vid);
    Fuel.instance.calcRemFuel({ vid });
  }

  /** The vehicle has gone so many metres further. */
  advance(record: ComputedRealtimeData, vid: number, metres: number): void {
    record.odoDst += metres / 1000;
    record.fuel.dst += metres;
    this.reckon(record, vid);
  }

  /** Nothing is known of the fuel without a fill-up and a mileage. */
  private reckon({ fuel }: ComputedRealtimeData, vid: number): void {
    const kmPerLitre = this.mileages[vid]?.kmPerLitre;
    if (!kmPerLitre || !fuel.dstTs) return;
    fuel.remFuel = fuelAfter(fuel.remFuelFrmLastRefuel, fuel.dst, kmPerLitre);
    fuel.remKms = fuel.remFuel * kmPerLitre;
  }
}
