import type { ExpressionSpecification } from 'maplibre-gl';
import { faded } from '../color';
import type { Paint } from '../rules';
import { anyOf, byZoom, IS_TUNNEL, type Maybe, STREETS, widths } from './shared';

/** From the least to the most important, each with its width in points by zoom. */
const ROADS = [
  {
    id: 'path',
    classes: ['path', 'track', 'pedestrian'],
    feature: 'road.local',
    minzoom: 14,
    width: [14, 0.5, 18, 2.5],
  },
  {
    id: 'service',
    classes: ['service'],
    feature: 'road.local',
    minzoom: 14,
    width: [14, 0.6, 16, 3, 18, 9],
  },
  {
    id: 'minor',
    classes: ['minor'],
    feature: 'road.local',
    minzoom: 12.5,
    width: [12.5, 0.5, 14, 1.8, 16, 7, 18, 18],
  },
  {
    id: 'tertiary',
    classes: ['tertiary'],
    feature: 'road.arterial',
    minzoom: 11,
    width: [11, 0.6, 14, 3, 16, 10, 18, 24],
  },
  {
    id: 'secondary',
    classes: ['secondary'],
    feature: 'road.arterial',
    minzoom: 9,
    width: [9, 0.6, 12, 1.8, 14, 4.4, 16, 13, 18, 30],
  },
  {
    id: 'primary',
    classes: ['primary'],
    feature: 'road.arterial',
    minzoom: 7,
    width: [7, 0.6, 12, 2.8, 14, 6, 16, 16, 18, 36],
  },
  {
    id: 'trunk',
    classes: ['trunk'],
    feature: 'road.highway',
    minzoom: 5,
    width: [5, 0.5, 10, 1.8, 12, 3.4, 14, 7, 16, 18, 18, 38],
  },
  {
    id: 'motorway',
    classes: ['motorway'],
    feature: 'road.highway.controlled_access',
    minzoom: 4,
    width: [4, 0.5, 10, 2.4, 12, 4, 14, 7.6, 16, 19, 18, 40],
  },
] as const;

/** Squares are areas, corridors lie in buildings, and who walks below the street needs no map. */
const IS_STREET: ExpressionSpecification[] = [
  ['==', ['geometry-type'], 'LineString'],
  ['!=', ['get', 'indoor'], 1],
];

const OPEN: ExpressionSpecification = ['!', IS_TUNNEL];

/** From here on tunnels differ from streets in the open. */
const TUNNELS = 10;
const PALER = 0.55;

/** Slip roads are narrower than what they lead to; as wide, a junction would be a blob. */
const onRamp = (width: number) => ['case', ['==', ['get', 'ramp'], 1], width * 0.55, width];

type Part = 'edge' | 'surface';

/**
 * Tunnels lie below all open streets. They are paler, but not see-through: where two tubes lie side
 * by side, or one begins, what overlaps would show.
 */
export function roads(paint: Paint): Maybe[] {
  const line = (
    part: Part,
    { id, classes, feature, minzoom, width }: (typeof ROADS)[number],
    isTunnel: boolean,
  ): Maybe => {
    const isEdge = part === 'edge';
    const isPath = id === 'path';
    if (isPath && (isEdge || isTunnel)) return undefined;
    const color = paint(feature, isEdge ? 'geometry.stroke' : 'geometry.fill');
    // A street whose surface is hidden has no edge either.
    if (!color || !paint(feature, 'geometry.fill')) return undefined;
    const stops = width.map((value, index) => {
      if (index % 2 === 0) return value;
      return onRamp(isEdge ? value + 1.4 : value) as never;
    });
    const open = isPath ? OPEN : ['any', ['<', ['zoom'], TUNNELS], OPEN];
    return {
      id: `${id} ${isTunnel ? 'tunnel ' : ''}${part}`,
      type: 'line',
      source: STREETS,
      'source-layer': 'transportation',
      minzoom: isEdge || isTunnel ? Math.max(minzoom, TUNNELS) : minzoom,
      filter: ['all', ...IS_STREET, anyOf('class', ...classes), isTunnel ? IS_TUNNEL : open],
      layout: { 'line-cap': isEdge || isPath ? 'butt' : 'round', 'line-join': 'round' },
      paint: {
        'line-color': isTunnel
          ? faded(color, paint('landscape.man_made', 'geometry.fill'), PALER)
          : color,
        'line-width': widths(...stops),
        ...(id === 'minor' && { 'line-opacity': byZoom(12.5, 0, 13.2, 1) }),
        ...(isPath && { 'line-dasharray': [2.5, 1.5] }),
      },
    } as Maybe;
  };
  // All edges lie below all surfaces, so that streets open into each other.
  const parts: [Part, boolean][] = [
    ['edge', true],
    ['surface', true],
    ['edge', false],
    ['surface', false],
  ];
  return parts.flatMap(([part, isTunnel]) => ROADS.map((road) => line(part, road, isTunnel)));
}
