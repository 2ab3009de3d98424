import { Realm, type Row } from '../store';

/** The fill-ups of a vehicle, the newest first. */
export const fillsOf = (vid: number) =>
  Realm.objects('FuelLogs').filtered('vid == $0', vid).sorted('fdt', true);

/** How many km a vehicle goes on a litre; 0 when nobody knows. */
export function mileageOf(vid: number): number {
  const newest = Realm.objects('Mileages').filtered('vid == $0', vid).sorted('ts', true).at(0);
  return newest?.mlg || Realm.objectForPrimaryKey('Bikes', vid)?.mlg || 0;
}

type Fill = Pick<Row<'FuelLogs'>, 'odo' | 'fvol' | 'tfull' | 'isValidFl'>;

/**
 * The litres in the tank right after the newest fill-up. The fills come newest first; an older one
 * that does not count adds nothing, but its odometer reading still ends the stretch before it.
 */
export function fuelAfterFill(
  fills: readonly Fill[],
  mileage: number,
  capacity: number | null | undefined,
): number {
  let left = 0;
  for (let i = fills.length - 1; i >= 0; i--) {
    const fill = fills[i]!;
    const next = fills[i - 1];
    if (next && !fill.isValidFl) continue;
    const filled = left + (fill.fvol ?? 0);
    const level = (fill.tfull && capacity) || filled;
    const used = next ? ((next.odo ?? 0) - (fill.odo ?? 0)) / mileage : 0;
    left = Math.max(0, level - used);
  }
  return left;
}

/** What is left of the litres after so many metres. */
export const fuelAfter = (litres: number, metres: number, mileage: number): number =>
  Math.max(0, litres - metres / 1000 / mileage);
