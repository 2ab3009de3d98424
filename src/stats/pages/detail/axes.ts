import { getLabel } from '../../../store';
import { getStatLabel } from '../../../texts/statLabels';
import { getStatUI, type ShownStat, type StatCardData } from '../cards';
import { getStatMaxima } from '../charts/getStatMaxima';

type Points = readonly { y: number }[];

const highest = (points: Points) => points.reduce((top, { y }) => Math.max(top, y), 0);

const format = (stat: ShownStat) => (value: number) =>
  getStatLabel(value, stat, undefined, false, true);

/** What stands beside the bars of a card's two series, and at which value each axis ends. */
export function getGraphProps(
  key: StatCardData['key'],
  [first, second]: readonly [ShownStat, ShownStat],
  points1: Points,
  points2: Points,
) {
  if (key === 'SPEED') {
    // Speeds can be compared: they share one scale.
    const top = highest([...points1, ...points2]);
    return {
      y1Format: format(first),
      y1Label: getLabel('SPEED'),
      y1Max: getStatMaxima(top, first),
      y2Max: getStatMaxima(top, second),
    };
  }
  return {
    y1Format: format(first),
    y2Format: format(second),
    y1Label: getLabel(getStatUI(first).title),
    y2Label: getLabel(getStatUI(second).title),
    y1Max: getStatMaxima(highest(points1), first),
    y2Max: getStatMaxima(highest(points2), second),
  };
}
