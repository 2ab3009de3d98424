import type { ComputedRealtimeData } from '../../base/bus';
import { RDH } from '../../base/services';
import { Realm, type Row } from '../../store';
import { Stats } from '../Stats';
import { fillsOf, fuelAfter, fuelAfterFill, mileageOf, readingBefore, wayBetween } from './figures';

type LiveFuel = ComputedRealtimeData['fuel'];

/** What a vehicle's odometer and its tank say. */
interface Gauges {
  km: number;
  kmPerLitre: number;
  /** Absent when nobody knows how far the vehicle has gone since it was filled up. */
  fuel?: Pick<LiveFuel, 'dst' | 'dstTs' | 'remFuelFrmLastRefuel'>;
}

/** Nothing when nobody knows. */
const metresSince = (vid: number, time: number): Promise<number | undefined> =>
  new Promise((resolve) =>
    Stats.instance.fetchIgnOnDst(vid, Math.floor(time / 1000), (_error, figures) =>
      resolve(figures?.distance),
    ),
  );

/** What the tank held right after the last fill-up. */
function lastFilled(vid: number) {
  const fills = [...fillsOf(vid)];
  const kmPerLitre = mileageOf(vid);
  const { tcap } = Realm.objectForPrimaryKey('Bikes', vid) ?? {};
  const litres = kmPerLitre ? fuelAfterFill(fills, kmPerLitre, tcap) : 0;
  return { fills, filled: fills[0]?.fdt, kmPerLitre, litres };
}

/** Works out odometer and tank from their last readings and the way since. */
export async function readGauges(vid: number): Promise<Gauges | undefined> {
  if (!Realm.objectForPrimaryKey('Bikes', vid)) return undefined;
  const { filled, kmPerLitre, litres } = lastFilled(vid);
  const reading = readingBefore(vid);
  const [sinceFill, sinceReading = 0] = await Promise.all([
    filled ? metresSince(vid, filled) : 0,
    reading?.time ? metresSince(vid, reading.time) : 0,
  ]);
  return {
    km: (reading?.km ?? 0) + sinceReading / 1000,
    kmPerLitre,
    fuel:
      sinceFill === undefined
        ? undefined
        : { dst: sinceFill, dstTs: filled, remFuelFrmLastRefuel: litres },
  };
}

/** Takes the fuel for so many metres more; nothing is known without a fill-up and a mileage. */
export function burn(fuel: LiveFuel, metres: number, kmPerLitre: number): void {
  if (!fuel.dstTs) return;
  fuel.dst += metres;
  if (!kmPerLitre) return;
  fuel.remFuel = fuelAfter(fuel.remFuelFrmLastRefuel, fuel.dst, kmPerLitre);
  fuel.remKms = fuel.remFuel * kmPerLitre;
}

/**
 * Counts what has just been noted of fill-ups at once, with the way that the live data know of: a
 * network may be slow, or missing. False when they don't know of any.
 */
export function refuel(vid: number, fuel: LiveFuel): boolean {
  const { fills, kmPerLitre, litres } = lastFilled(vid);
  const [newest] = fills;
  const begin = fills.find(({ fdt }) => fdt === fuel.dstTs);
  if (!newest || !begin) return false;
  fuel.dst = Math.max(0, fuel.dst - wayBetween(begin, newest) * 1000);
  fuel.dstTs = newest.fdt;
  fuel.remFuelFrmLastRefuel = litres;
  burn(fuel, 0, kmPerLitre);
  return true;
}

/** What is left in the tank now; no litres when nobody knows how far the vehicle has gone. */
export async function readTank(vid: number) {
  const { filled, kmPerLitre, litres } = lastFilled(vid);
  if (!filled || !kmPerLitre) return { filled, kmPerLitre };
  const live = RDH.computedDataMap[vid]?.fuel;
  // What the live data has measured may still be the way since the fill-up before.
  const metres = live?.dstTs === filled ? live.dst : await metresSince(vid, filled);
  const left = metres === undefined ? undefined : fuelAfter(litres, metres, kmPerLitre);
  return { filled, kmPerLitre, litres: left };
}

type Tank = Pick<Row<'Bikes'>, 'idx' | 'tcap'>;

/** Litres as they are shown, with the km that they last: no fill-up makes a tank larger. */
export function inTank({ idx, tcap }: Tank, reckoned: number | undefined) {
  if (reckoned === undefined) return undefined;
  const litres = Math.min(reckoned, tcap || reckoned);
  return { litres, km: litres * mileageOf(idx) };
}

/**
 * The litres that a vehicle has left, and the km that they last: as reckoned since the last fill-up,
 * also when the tank is empty; else as last kept. Nothing when nobody knows.
 */
export function fuelLeft(vehicle: Tank & Pick<Row<'Bikes'>, 'remFuel'>) {
  if (!mileageOf(vehicle.idx)) return undefined;
  const live = RDH.computedDataMap[vehicle.idx]?.fuel;
  // A 0 is also kept before any fill-up has come.
  return inTank(vehicle, live?.dstTs ? live.remFuel : vehicle.remFuel || undefined);
}
