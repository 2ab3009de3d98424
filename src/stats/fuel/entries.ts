import { getLabel, type Row, type Values } from '../../store';
import { fillsOf, mileageOf } from './figures';

/** What the user has entered about a fill-up. */
export interface FuelForm {
  /** Only a fill-up that is changed has them: as they were when the page was opened. */
  idx?: number;
  offlineId?: number | null;
  vid: number;
  fcost: number;
  frate: number;
  odo: number;
  /** Some moment of the day, in epoch ms. */
  refuelingDate: number;
  /** The time of that day, in digits. */
  timeObj: { hour: string; minute: string; second?: string };
  tfull: boolean;
}

/** A fill-up as it is kept and sent. */
export type FuelEntry = Pick<
  Values<'FuelLogs'>,
  'vid' | 'fcost' | 'frate' | 'fvol' | 'fdt' | 'odo' | 'tfull'
> & { isValidFl?: boolean | null };

/** What the server is told of a fill-up. */
export const SENT = ['vid', 'fcost', 'frate', 'fdt', 'odo', 'tfull'] as const;

/** When the tank was filled, in epoch ms. A time that was picked takes its second from the clock. */
export function fillMoment({
  refuelingDate,
  timeObj,
}: Pick<FuelForm, 'refuelingDate' | 'timeObj'>) {
  const { hour, minute, second = new Date().getSeconds() } = timeObj;
  return new Date(refuelingDate).setHours(Number(hour), Number(minute), Number(second));
}

export function formatData(form: FuelForm, isNew: boolean): FuelEntry {
  const { vid, fcost, frate, odo, tfull } = form;
  const entry = { vid, fcost, frate, fvol: fcost / frate, fdt: fillMoment(form), odo, tfull };
  return isNew ? { ...entry, isValidFl: true } : entry;
}

/** What one full tank after another may be off by, in km. */
const TOLERANCE = 15;

type Fill = Pick<Row<'FuelLogs'>, 'odo' | 'fvol'>;

/** Whether a vehicle has gone about as far from one full tank to the next as that one lasts. */
function shouldUseFullTank(vid: number, older: Fill, newer: Pick<Fill, 'odo'>): boolean {
  const mileage = mileageOf(vid);
  if (!mileage) return true;
  const expected = (older.odo ?? 0) + mileage * (older.fvol ?? 0);
  return Math.abs((newer.odo ?? 0) - expected) < TOLERANCE;
}

/** The fill-ups before and after the one in the form. One that is changed keeps its place. */
function neighbours(form: FuelForm) {
  const fills = [...fillsOf(form.vid)];
  const own = form.idx ? fills.findIndex(({ idx }) => idx === form.idx) : -1;
  if (own >= 0) return { older: fills[own + 1], newer: fills[own - 1] };
  const moment = fillMoment(form);
  const older = fills.findIndex(({ fdt }) => fdt < moment);
  return { older: fills[older], newer: older < 0 ? fills.at(-1) : fills[older - 1] };
}

/** What is wrong with a fill-up, `ft` when only its full tank is doubtful, and 0 when it is good. */
export function validateData(form: FuelForm): string | { ft: true } | 0 {
  const { vid, fcost, frate, odo, tfull } = form;
  if (!(fcost > 0)) return getLabel('PLZ_ENTER_AMOUNT');
  if (!(frate > 0)) return getLabel('PLZ_ENTER_PRICE');
  if (!(odo > 0)) return `${getLabel('PLEASE')} ${getLabel('ENTER_YOUR_VEHICLE_ODOMETER_READING')}`;
  if (fillMoment(form) > Date.now()) return getLabel('FILL_UP_TO_COME');
  const { older, newer } = neighbours(form);
  // A neighbour without a reading says nothing about this one.
  if (newer?.odo && odo >= newer.odo) return getLabel('FL_ERROR', odo, newer.odo);
  if (older?.odo && odo <= older.odo) return getLabel('FL_ERROR', odo, older.odo);
  const isDoubtful = older?.tfull && tfull && !shouldUseFullTank(vid, older, form);
  return isDoubtful ? { ft: true } : 0;
}
