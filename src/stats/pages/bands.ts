import { getLabel, type LabelKey } from '../../store';
import { RIDE_SCORE_START_TS } from '../../store/constants';
import { getFormattedDate } from '../../texts/dateTime';
import type { ThemePalette } from '../../ui/theme';

/** How well somebody rides, in a word and a colour. */
interface Band {
  title: LabelKey | '-';
  color: string;
}

const BLUE = '#259DFE';
const ORANGE = '#E3703C';
const RED = '#C14345';

/** The first band that a score is above. */
const BANDS: readonly (readonly [above: number, band: Band])[] = [
  [90, { title: 'EXCELLENT', color: BLUE }],
  [70, { title: 'GOOD', color: BLUE }],
  [40, { title: 'AVERAGE', color: ORANGE }],
];
const POOR: Band = { title: 'POOR', color: RED };

/** The band of a score; 0 is none. */
export function getRidingScoreData(score: number | null | undefined, theme: ThemePalette): Band {
  if (score === 0) return { title: '-', color: theme.TextPrimary };
  return BANDS.find(([above]) => (score ?? 0) > above)?.[1] ?? POOR;
}

export const RIDING_SCORE_LEGENDS = [
  { color: BLUE, title: 'GOOD' },
  { color: ORANGE, title: 'AVERAGE' },
  { color: RED, title: 'POOR' },
] as const satisfies readonly { color: string; title: LabelKey }[];

/** There are no scores for a range that begins before this time, in ms. */
export const RIDE_SCORE_START = RIDE_SCORE_START_TS;

/** Tells since when there are riding scores. */
export function scoreStartText(): string {
  const { day, month, year } = getFormattedDate(RIDE_SCORE_START, true, true);
  return getLabel('RIDING_BEHAVIOUR_START', `${month} ${day}, ${year}`);
}
