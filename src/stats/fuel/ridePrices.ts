import { type FuelPrice, NativeBL } from '../../host';
import { Realm, type Row } from '../../store';
import { fillsOf, mileagesOf } from './figures';

const seconds = (ms: number) => Math.round(ms / 1000);

/** What fuel costs from a fill-up to the next one, split where the mileage changes. */
function pricesAfter({ vid, fdt, frate }: Row<'FuelLogs'>): FuelPrice[] {
  const next = fillsOf(vid).filtered('fdt > $0', fdt).at(-1);
  const [from, to] = [seconds(fdt), seconds(next?.fdt ?? Date.now())];
  const mileages = mileagesOf(vid);
  const own = Realm.objectForPrimaryKey('Bikes', vid)?.mlg || undefined;
  const before = mileages.filtered('ts < $0', from).at(0)?.mlg ?? own;
  const later = [...mileages.filtered('ts >= $0 AND ts < $1', from, to)].reverse();
  const changes = [...(before === undefined ? [] : [{ ts: from, mlg: before }]), ...later];
  return changes
    .map(({ ts, mlg }, i) => ({
      fromDate: ts,
      toDate: changes[i + 1]?.ts ?? to,
      fuelData: mlg ? { mlg, frate } : {},
    }))
    .filter(({ fromDate, toDate }) => fromDate < toDate);
}

/** Has the phone price a vehicle's rides anew around a fill-up that has come, changed or gone. */
export function priceRides(vid: number, time: number): void {
  const fills = fillsOf(vid);
  const before = fills.filtered('fdt < $0', time).at(0);
  const own = fills.filtered('fdt == $0', time).at(0);
  const first = fills.at(-1);
  const prices = [before, own].flatMap((fill) => (fill ? pricesAfter(fill) : []));
  // What was driven on the first fill-up costs nothing once that is gone.
  if (!before && !own && first) {
    prices.unshift({ fromDate: 0, toDate: seconds(first.fdt), fuelData: { frate: 0 } });
  }
  if (prices.length) NativeBL.editFuelDataInRides(vid, prices);
}
