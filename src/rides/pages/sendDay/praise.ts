import {
  getDayStartTS,
  getFirstTsOfMonth,
  getFirstTsOfYear,
  ONE_DAY_MS,
} from '../../../base/time/boundaries';
import { Stats } from '../../../stats';
import { getLabel, Realm } from '../../../store';
import { isTracked } from '../day/rides';

/** What a ride was like, as it stands on its picture. */
export interface CardFigures {
  /** In metres. */
  distance: number;
  /** In km/h. */
  topSpeed: number;
  avgSpeed: number;
  /** In seconds; with some trackers the time in motion. */
  duration: number;
}

export interface Praise {
  text?: string;
  /** The figures that are praised. */
  distance?: boolean;
  topSpeed?: boolean;
  avgSpeed?: boolean;
}

const FAST = 104;
const STEADY = { from: 50, to: 60 };

type Figures = Pick<CardFigures, 'distance' | 'topSpeed' | 'avgSpeed'>;

/** The days before these are settled, and kept in a table. */
const latest = () => getDayStartTS(Date.now() - 3 * ONE_DAY_MS);

/** Has all days here with which one of a vehicle is compared; tells whether none of this year is missing. */
export async function bringDays(vid: number): Promise<boolean> {
  const frTs = getFirstTsOfYear();
  // Of the other vehicles the settled days will do.
  const answers = [...Realm.objects('Bikes')].map((vehicle) =>
    Stats.instance.bring(vehicle.toJSON(), {
      frTs,
      toTs: vehicle.idx === vid ? Date.now() : latest(),
    }),
  );
  return !(await Promise.all(answers)).includes(false);
}

/** When the user's days began that were longer than so many metres, in ms. */
function longerDays(metres: number): number[] {
  const settled = Realm.objects('DailyRides').filtered('dst > $0', metres);
  const others = Realm.objects('Bikes')
    .toJSON()
    .flatMap((vehicle) => {
      const span = { frTs: isTracked(vehicle) ? latest() : getFirstTsOfYear(), toTs: Date.now() };
      const days = new Map<number, number>();
      for (const { fromTs, y } of Stats.instance.series(vehicle, span, 'ride', 'distance')) {
        const start = getDayStartTS(fromTs);
        days.set(start, (days.get(start) ?? 0) + y);
      }
      return [...days].flatMap(([start, dst]) => (dst > metres ? start : []));
    });
  // In another time zone a day of the servers begins at another hour: its noon tells which one it is.
  return [...settled.map(({ ts }) => getDayStartTS(ts + ONE_DAY_MS / 2)), ...others];
}

/**
 * A line of praise for a day that has earned one. What was said before holds, unless speed beats it. How
 * far it went says something only once the other days are here.
 */
export function praiseOf(
  figures: Figures,
  day: number,
  before: Praise = {},
  isYearHere = true,
): Praise {
  const praise = { ...before };
  if (figures.topSpeed >= FAST) {
    praise.topSpeed = true;
    praise.text = getLabel('PRAISE_FAST');
  }
  if (!praise.text && isYearHere) {
    const longer = longerDays(figures.distance).filter((start) => start !== day * 1000);
    praise.distance = !longer.some((start) => start > getFirstTsOfMonth());
    if (!longer.length) praise.text = getLabel('PRAISE_YEAR');
    else if (praise.distance) praise.text = getLabel('PRAISE_MONTH');
  }
  if (!praise.text && figures.avgSpeed >= STEADY.from && figures.avgSpeed <= STEADY.to) {
    praise.avgSpeed = true;
    praise.text = getLabel('PRAISE_STEADY');
  }
  return praise;
}
