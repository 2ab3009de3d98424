const DAY = 86_400;
/** The first day of the epoch was a Thursday; weeks count from Sunday. */
const FIRST_WEEKDAY = 4;

/** So many days back vehicles were on the road; before, they had no tracker. */
export const DAYS_OF_PAST = 365;

/** A number from 0 to 1 that looks like chance, always the same for the same names. */
export function chance(...names: readonly number[]): number {
  let hash = 2_166_136_261;
  for (const name of names) {
    hash = Math.imul(hash ^ name, 16_777_619);
    hash = Math.imul(hash ^ (hash >>> 15), 2_246_822_507);
  }
  return ((hash ^ (hash >>> 13)) >>> 0) / 2 ** 32;
}

/** How long somebody stays away at weekends, on the way there included. */
const STAY = 40 * 60;

/** When a vehicle leaves home and when it goes back, in whole minutes after midnight as seconds. */
type Outing = readonly [leaves: number, returns: number];

const around = (hour: number, luck: number, spread = 0.5): number =>
  Math.round((hour + (luck - 0.5) * 2 * spread) * 60) * 60;

/** What a vehicle did on a day, which is named by its midnight in epoch seconds. */
export function outingsOn(vid: number, midnight: number): readonly Outing[] {
  const day = Math.round(midnight / DAY);
  const luck = (what: number) => chance(vid, day, what);
  const weekday = (day + FIRST_WEEKDAY) % 7;
  if (weekday > 0 && weekday < 6) {
    // Now and then somebody is ill or works at home.
    if (luck(0) < 0.06) return [];
    const work: Outing = [around(8.6, luck(1)), around(18, luck(2))];
    const isOutAgain = luck(3) < 0.2;
    return isOutAgain ? [work, [around(20, luck(4), 0.2), around(21.8, luck(5), 0.2)]] : [work];
  }
  // At weekends they go here and there, in the morning, in the evening, or not at all.
  return [10.5, 16.5].flatMap((hour, i) => {
    const begin = around(hour, luck(6 + i));
    const ways = Math.floor(luck(8 + i) * 4);
    return Array.from({ length: ways }, (_, way): Outing => {
      const leaves = begin + way * 2 * STAY;
      return [leaves, leaves + STAY];
    });
  });
}
