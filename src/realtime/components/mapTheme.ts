import { useReducer } from 'react';
import { useEvents } from '../../base/bus';
import { MAP_STYLE_THEMES } from '../../store/constants';
import { THEMES, type Theme } from '../../ui/theme';
import { getSelectedMapStyle } from '../../ui/theme/appearance';

/** The theme of what lies on the map: it suits the look of the map, not that of the application. */
export function useMapTheme(): Theme {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEvents({ MAP_STYLE_UPDATED: redraw, SWITCHED_THEME: redraw });
  return THEMES[MAP_STYLE_THEMES[getSelectedMapStyle()]];
}
