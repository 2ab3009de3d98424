import { pathOf, STEP } from '../path';
import type { Calendar } from './calendar';
import { JOURNEYS } from './journeys';
import { chance, DAYS_OF_PAST, outingsOn } from './outings';
import type { FuelLog } from './records';
import { ROUTES } from './routes';

/** A vehicle as its owner knows it: how much it holds and burns, and what its odometer says. */
interface Tank {
  vid: number;
  litres: number;
  kmPerLitre: number;
  /** At the latest fill-up. */
  odo: number;
  /** Rupees a litre, which change a little each month. */
  price: number;
}

/** The hour of a day at which somebody fills up, before anything else. */
const HOUR = 7.5;
/** People look for a fuel station when so much of a tank is gone. */
const EMPTY = 0.75;

/** How far a vehicle went that many days ago, in km. */
function kmOn({ vid }: Tank, at: Calendar): (daysAgo: number) => number {
  const { route } = JOURNEYS.find((journey) => journey.vid === vid)!;
  const roundTrip = (2 * pathOf(ROUTES[route]).places.length * STEP) / 1000;
  return (daysAgo) => outingsOn(vid, at(-daysAgo) / 1000).length * roundTrip;
}

/** The fill-ups of all the days on which a vehicle was on the road, the latest yesterday. */
export function fillsOf(tank: Tank, at: Calendar, uid: number): FuelLog[] {
  const { vid, litres, kmPerLitre, price } = tank;
  const kmAt = kmOn(tank, at);
  const fills: FuelLog[] = [];
  let { odo } = tank;
  let daysAgo = 1;
  while (daysAgo <= DAYS_OF_PAST) {
    const luck = (what: number) => chance(vid, fills.length, what);
    const enough = litres * kmPerLitre * (EMPTY + 0.15 * luck(0));
    let before = daysAgo;
    let km = 0;
    while (before < DAYS_OF_PAST && km < enough) km += kmAt(++before);
    const isFirst = before === daysAgo;
    const fvol = ((isFirst ? enough : km) / kmPerLitre) * (0.97 + 0.06 * luck(1));
    const frate = Number((price + luck(2) - 0.5).toFixed(2));
    const fdt = at(-daysAgo, HOUR);
    fills.unshift({
      idx: 0,
      vid,
      uid,
      odo: Math.round(odo),
      fvol: Number(fvol.toFixed(1)),
      frate,
      fcost: Math.round(fvol * frate),
      tfull: true,
      isValidFl: true,
      fdt,
      created: fdt + 300_000,
    });
    if (isFirst) break;
    odo -= km;
    daysAgo = before;
  }
  return fills.map((fill, i) => ({ ...fill, idx: vid * 100 + i }));
}
