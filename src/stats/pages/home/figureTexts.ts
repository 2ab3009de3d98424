import { findLabel } from '../../../store';
import { getStatUI, type ShownStat } from '../cards';

/** A piece of a figure as it is written: digits, or the unit that belongs to them. */
export interface Piece {
  text: string;
  isUnit?: true;
}

const unit = (text = ''): Piece[] =>
  text ? [{ text: findLabel(text) ?? text, isUnit: true }] : [];

function durationPieces(seconds: number): Piece[] {
  const [h, m, s] = [seconds / 3600, (seconds / 60) % 60, seconds % 60].map(Math.floor);
  const parts = h ? { h, m } : { m, s };
  return Object.entries(parts).flatMap(([name, value]) => [{ text: String(value) }, ...unit(name)]);
}

/** A figure with its unit, in as few digits as tell enough. */
export function figurePieces(stat: ShownStat, value = 0): Piece[] {
  if (stat === 'duration') return durationPieces(value);
  const { prefix, suffix } = getStatUI(stat);
  const shown = stat === 'distance' ? value / 1000 : value;
  return [...unit(prefix), { text: shown.toFixed(1) }, ...unit(suffix)];
}
