import { getFirstTsOfMonth } from '../../../base/time/boundaries';
import { Realm } from '../../../store';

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

/** A line of praise for a day that has earned one. What was said before holds, unless speed beats it. */
export function praiseOf(figures: Figures, day: number, before: Praise = {}): Praise {
  const praise = { ...before };
  if (figures.topSpeed >= FAST) {
    praise.topSpeed = true;
    praise.text = 'Impressive! Only the speediest 5% of riders zoom past 120 km/hr or more.';
  }
  if (!praise.text) {
    const longer = Realm.objects('DailyRides')
      .filtered('dst > $0 AND ts != $1', figures.distance, day * 1000)
      .toJSON();
    praise.distance = !longer.some(({ ts }) => ts > getFirstTsOfMonth());
    if (!longer.length) praise.text = 'Incredible! This was your longest ride of this year.';
    else if (praise.distance) praise.text = 'Wow! This was the longest ride you took this month.';
  }
  if (!praise.text && figures.avgSpeed >= STEADY.from && figures.avgSpeed <= STEADY.to) {
    praise.avgSpeed = true;
    praise.text = 'Amazing! Very few riders keep their constant speed  between 50-60kmph';
  }
  return praise;
}
