import { Stats } from '../../stats';
import { getLabel, Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { getEndTsOfMonth, getFirstTsOfMonth, getPreviousMonth } from '../../texts/dateTime';
import { inWords, distance as wayInWords } from '../../texts/units';
import { showRatingPopUp } from './ratingDialogs';

const { TIME_IN_APP_FOR_WEEK } = REALM_KEY_VALUE_KEYS;
const HOUR = 3600;
/** A week with so many ms in the application is an occasion. */
const LONG_WEEK = 60 * HOUR * 1000;

interface Way {
  /** In metres, and in seconds. */
  distance: number;
  duration: number;
}

/** Past rides, with their times in seconds. */
interface RideQuery {
  filtered(condition: string, ...values: number[]): { readonly length: number };
}

const isBetween = (value: number, from: number, to: number) => value > from && value < to;

const wayWithin = (from: number, to?: number): Promise<Way> =>
  new Promise((resolve, reject) => {
    Stats.instance.getStats(from, to, (error, totals) =>
      totals ? resolve(totals) : reject(error),
    );
  });

export const getMonthStartEndTs = (ts = Date.now()) => ({
  sts: getFirstTsOfMonth(ts),
  ets: getEndTsOfMonth(ts),
});

function moreRides(rides: RideQuery): number {
  const [now, from, to] = [getFirstTsOfMonth(), ...Object.values(getPreviousMonth())].map((ts) =>
    Math.trunc(ts / 1000),
  ) as [number, number, number];
  return (
    rides.filtered('sdt >= $0', now).length -
    rides.filtered('sdt >= $0 && edt < $1', from, to).length
  );
}

/** What makes this month a good one beside the last, if anything. */
async function findOccasion(rides: RideQuery): Promise<string | undefined> {
  const now = await wayWithin(getFirstTsOfMonth());
  if (isBetween(now.distance, 300_000, 350_000)) {
    return getLabel('MONTH_DIST_TRIG', `300 ${getLabel('KILOMETERS_TEXT')}`);
  }
  const more = moreRides(rides);
  if (isBetween(more, 10, 20)) return getLabel('RIDE_DIFF_TRIG', more);
  const { fromTs, toTs } = getPreviousMonth();
  const before = await wayWithin(fromTs, toTs);
  const longer = now.duration - before.duration;
  if (isBetween(longer, 10 * HOUR, 12 * HOUR)) {
    return getLabel('TIME_DIFF_TRIG', `${Math.floor(longer / HOUR)}${getLabel('HRS_TEXT')}`);
  }
  const farther = now.distance - before.distance;
  return isBetween(farther, 10_000, 15_000)
    ? getLabel('DIST_DIFF_TRIG', inWords(wayInWords(farther)))
    : undefined;
}

/** Asks for a rating, once, after a week with much time in the application. */
export function checkTimeSpentInAppForWeek(): void {
  const week = Realm.getValueFromKeyValue(TIME_IN_APP_FOR_WEEK);
  if (!week || week.reviewShown || week.msSpent < LONG_WEEK) return;
  showRatingPopUp(getLabel('LOVE_EXP_LABEL', 'Tarvo'));
  Realm.setKeyValue(TIME_IN_APP_FOR_WEEK, { ...week, reviewShown: true });
}

/** Asks for a rating when the user rides more than before, or is here often. */
export async function checkMonthlyTrigger(rides: RideQuery): Promise<void> {
  const occasion = await findOccasion(rides);
  if (occasion) showRatingPopUp(`${occasion} ${getLabel('LOVE_EXP_LABEL', 'Tarvo')}`);
  else checkTimeSpentInAppForWeek();
}
