import type { Position } from '../types';
import type { Moment } from './Track';
import type { PlaybackConfiguration } from './types';

/** A part of a track in one colour. */
export interface TrackLine {
  color: string;
  /** Points on the screen. */
  width: number;
  points: readonly Position[];
}

type Look = Pick<
  PlaybackConfiguration,
  'polylineColor' | 'strokeWidth' | 'isHeatMap' | 'windowArr'
>;

/** What is left of the colour beside the chosen stretch. */
const FAINT = '55';

/** The lines of a track, in the order in which they are drawn: the chosen stretch lies on top. */
export function linesOf(
  moments: readonly Moment[],
  from: number,
  to: number,
  { polylineColor, strokeWidth, isHeatMap, windowArr }: Look,
): TrackLine[] {
  const colorFor = (speed: number) =>
    (isHeatMap && windowArr.findLast(({ value }) => value <= speed)?.color) || polylineColor;
  const faint: TrackLine[] = [];
  const chosen: TrackLine[] = [];
  let points: Position[] = [];
  let latest: TrackLine | undefined;
  for (let i = 1; i < moments.length; i++) {
    const [before, moment] = [moments[i - 1]!, moments[i]!];
    if (before.section !== moment.section) {
      latest = undefined;
      continue;
    }
    const isChosen = i > from && i <= to;
    const color = colorFor((before.spd + moment.spd) / 2) + (isChosen ? '' : FAINT);
    if (latest?.color !== color) {
      points = [before];
      latest = { color, width: strokeWidth, points };
      (isChosen ? chosen : faint).push(latest);
    }
    points.push(moment);
  }
  return [...faint, ...chosen];
}
