import type { MarkerColor } from './types';

/** The paints to choose from. `border` is the outline that its swatch needs on a light card. */
export const ColorsList = [
  { idx: 1, nm: 'White', primary: '#FFFFFF', secondary: '#CCCCCC', border: 0.5 },
  { idx: 2, nm: 'Red', primary: '#FF6148', secondary: '#E13E26', border: 0 },
  { idx: 3, nm: 'Blue', primary: '#81E0DB', secondary: '#50CECD', border: 0 },
  { idx: 4, nm: 'Orange', primary: '#FF8B00', secondary: '#FF6F00', border: 0 },
] as const satisfies readonly MarkerColor[];
