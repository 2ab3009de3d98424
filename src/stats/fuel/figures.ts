import { burnt, type FuelFigures } from '../../base/fuel';
import { Realm, type Row } from '../../store';

/** The fill-ups of a vehicle, the newest first. */
export const fillsOf = (vid: number) =>
  Realm.objects('FuelLogs').filtered('vid == $0', vid).sorted('fdt', true);

/** What the mileage of a vehicle was from a time on, the latest first. */
export const mileagesOf = (vid: number) =>
  Realm.objects('Mileages').filtered('vid == $0', vid).sorted('ts', true);

const ownMileage = (vid: number) => Realm.objectForPrimaryKey('Bikes', vid)?.mlg;

/** How many km a vehicle goes on a litre; 0 when nobody knows. */
export const mileageOf = (vid: number): number =>
  mileagesOf(vid).at(0)?.mlg || ownMileage(vid) || 0;

/** What a litre costs in the user's city, the latest first. */
export const cityPrices = () => Realm.objects('CityFuelPrices').sorted('fdt', true);

type Moments<Value> = (time: number) => Value;

/**
 * What held at a time, of entries with the latest first. Whoever adds up years asks day after day, so the
 * search goes on from where it was.
 */
function latestBy<Entry extends { from: number }>(entries: readonly Entry[]) {
  let at = 0;
  return (time: number): Entry | undefined => {
    while (at > 0 && entries[at - 1]!.from <= time) at--;
    while (at < entries.length && entries[at]!.from > time) at++;
    return entries[at];
  };
}

/** The mileage at moments in epoch seconds: as known by then, else as known at all. */
function mileageAt(vid: number): Moments<number> {
  const knownBy = latestBy(mileagesOf(vid).map(({ ts, mlg }) => ({ from: ts, mlg })));
  const otherwise = ownMileage(vid) || mileageOf(vid);
  return (time) => knownBy(time)?.mlg || otherwise;
}

/** What begins in the second of a fill-up has its price. */
const priceOf = ({ fdt, frate }: { fdt: number; frate: number }) => {
  return { from: Math.floor(fdt / 1000), frate };
};

/**
 * The rupees for a litre: at the last fill-up by then, else in the city, else at the first fill-up; 0
 * when nobody knows.
 */
function priceAt(vid: number): Moments<number> {
  const [fills, inCity] = [fillsOf(vid).map(priceOf), cityPrices().map(priceOf)];
  const first = fills.findLast(({ frate }) => frate);
  const [fillBy, cityPriceBy] = [latestBy(fills), latestBy(inCity)];
  return (time) => {
    const cityPrice = cityPriceBy(time) ?? inCity.at(-1);
    return fillBy(time)?.frate || cityPrice?.frate || first?.frate || 0;
  };
}

/** What fuel took and cost at moments in epoch seconds, as far as that is known. */
export function fuelAt(vid: number): Moments<FuelFigures> {
  const [mileage, price] = [mileageAt(vid), priceAt(vid)];
  let latest: FuelFigures = {};
  return (time) => {
    const mlg = mileage(time) || undefined;
    const frate = price(time) || undefined;
    if (mlg !== latest.mlg || frate !== latest.frate)
      latest = { ...(mlg && { mlg }), ...(frate && { frate }) };
    return latest;
  };
}

/**
 * The newest reading of a vehicle's odometer until a moment in epoch ms, in km: the user's own, or
 * that of a fill-up.
 */
export function readingBefore(vid: number, moment = Number.MAX_SAFE_INTEGER) {
  const fill = fillsOf(vid).filtered('odo > 0 AND fdt <= $0', moment).at(0);
  const { odo, odots } = Realm.objectForPrimaryKey('Bikes', vid) ?? {};
  const time = odots ?? 0;
  if (odo && time <= moment && time >= (fill?.fdt ?? 0)) return { km: odo, time };
  return fill?.odo ? { km: fill.odo, time: fill.fdt } : undefined;
}

type Fill = Pick<Row<'FuelLogs'>, 'odo' | 'fvol' | 'tfull' | 'isValidFl'>;

/** The km between two fill-ups; none when one of them lacks its reading. */
export const wayBetween = ({ odo: from }: Fill, { odo: to }: Fill): number =>
  from && to ? Math.max(0, to - from) : 0;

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
    const used = next ? wayBetween(fill, next) / mileage : 0;
    left = Math.max(0, level - used);
  }
  return left;
}

/** What is left of the litres after so many metres. */
export const fuelAfter = (litres: number, metres: number, mileage: number): number =>
  Math.max(0, litres - burnt(metres, { mlg: mileage }).litres);
