/*
 * Builds the table of names under which taps are reported. Names that follow a pattern are
 * generated by eachOf from the statistics, graph ranges and directions; the others come from the
 * lists in analyticsNames. The groups are spread into one object, so a key that occurs in two of
 * them would take the later name.
 */
import { detailedStatsNavTowards, GRAPH_FLAVOURS, STAT_TYPE } from '../store/constants';
import { NAMED_APART, NAMED_AS_KEY, TEXT_LINKS } from './analyticsNames';

/** One entry for each part, with its key and its name made from the part. */
function eachOf<Part extends string, Key extends string>(
  parts: readonly Part[],
  key: (part: Part) => Key,
  name: (part: Part) => string,
): Readonly<Record<Key, string>> {
  // The cast restores the exact keys, which Object.fromEntries widens to string; they come from
  // the templates marked as const. For fcSaving the key tile_tap_fcSaving gets the name
  // tileTap_fcSaving_Statistics.
  return Object.fromEntries(parts.map((part) => [key(part), name(part)])) as Record<Key, string>;
}

const { distance, duration, fuelSpending, topSpeed, avgSpeed, mLeanAngle } = STAT_TYPE;
const { fuelConsumption, emissionSaved, fcSaving } = STAT_TYPE;
const statsWithBars = [distance, duration, fuelSpending, topSpeed, avgSpeed, mLeanAngle] as const;
/**
 * The three added here have a tile but no bar, so they get no BarClick entry.
 */
const statsWithTiles = [...statsWithBars, fuelConsumption, emissionSaved, fcSaving] as const;
const { DAY, WEEK, MONTH, YEAR } = GRAPH_FLAVOURS;
/**
 * Key and name differ in case here: backwardnavigateDetailedStats is reported as
 * backwardNavigate_DetailedStats.
 */
const { forward, backward } = detailedStatsNavTowards;

/** The names under which taps and steps are reported, by group and key. */
export const analyticsEvents = {
  button_click: {
    ...eachOf(
      NAMED_AS_KEY,
      (key) => key,
      (key) => key,
    ),
    ...NAMED_APART,
    ...eachOf(
      statsWithTiles,
      (stat) => `tile_tap_${stat}` as const,
      (stat) => `tileTap_${stat}_Statistics`,
    ),
    ...eachOf(
      statsWithBars,
      (stat) => `${stat}BarClickStatistics` as const,
      (stat) => `${stat}BarClick_Statistics`,
    ),
    ...eachOf(
      [DAY, WEEK, MONTH, YEAR],
      (flavour) => `${flavour}FlavourSelectedDetailedStats` as const,
      (flavour) => `${flavour}FlavourSelected_DetailedStats`,
    ),
    ...eachOf(
      [forward, backward],
      (direction) => `${direction}navigateDetailedStats` as const,
      (direction) => `${direction}Navigate_DetailedStats`,
    ),
  },
  touchable_text: TEXT_LINKS,
} as const;
