/*
 * Writes metres as kilometres with one decimal: 1234 gives 1.2.
 */
import { getLabel } from '../../../store';

export const kilometres = (metres: number): string =>
  `${(metres / 1000).toFixed(1)} ${getLabel('KILOMETERS_TEXT')}`;
