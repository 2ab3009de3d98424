import { inUnitsPerHour } from '../../../base/units';
import { findLabel } from '../../../store';
import { durationParts } from '../../../texts/dateTime';
import { distance } from '../../../texts/units';
import { getStatUI, type ShownStat } from '../cards';

/** A piece of a figure as it is written: digits, or the unit that belongs to them. */
interface Piece {
  text: string;
  isUnit?: true;
}

const unit = (text = ''): Piece[] =>
  text ? [{ text: findLabel(text) ?? text, isUnit: true }] : [];

const speed = (kmPerHour: number) => inUnitsPerHour(kmPerHour).toFixed(1);
const FIGURES: Partial<Record<ShownStat, (value: number) => string>> = {
  distance: (metres) => distance(metres)[0],
  topSpeed: speed,
  avgSpeed: speed,
};

/** A figure with its unit, in as few digits as tell enough. */
export function figurePieces(stat: ShownStat, value = 0): Piece[] {
  if (stat === 'duration') {
    return durationParts(value).flatMap(([text, name]) => [{ text }, ...unit(name)]);
  }
  const { prefix, suffix } = getStatUI(stat);
  const text = FIGURES[stat]?.(value) ?? value.toFixed(1);
  return [...unit(prefix), { text }, ...unit(suffix)];
}
