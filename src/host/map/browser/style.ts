import type { LayerSpecification, StyleSpecification } from 'maplibre-gl';
import { isDark } from '../looks/color';
import { groundLayers, labelLayers, STREETS } from '../looks/layers';
import { ownColor } from '../looks/own';
import { PHOTO_RULES } from '../looks/photo';
import { type Paint, paintOf, type Rule } from '../looks/rules';
import type { MapConfiguration } from '../types';
import { type Fence, fenceLayers, fenceSource } from './fenceStyle';
import { pictureTiles, streetTiles } from './sources';

export const TRAFFIC = 'traffic';

const JAM: readonly (readonly [congestion: string, color: string])[] = [
  ['low', '#4fae6c'],
  ['moderate', '#f0a030'],
  ['heavy', '#e0483e'],
  ['severe', '#97201f'],
];

const trafficLayer: LayerSpecification = {
  id: TRAFFIC,
  type: 'line',
  source: STREETS,
  'source-layer': TRAFFIC,
  layout: { 'line-cap': 'round', 'line-join': 'round' },
  paint: {
    'line-color': ['match', ['get', 'congestion'], ...JAM.flat(), '#4fae6c'] as never,
    'line-width': ['interpolate', ['exponential', 1.5], ['zoom'], 9, 1, 13, 2.4, 16, 5, 18, 9],
    'line-opacity': 0.9,
  },
};

const pictureLayers = (paint: Paint): LayerSpecification[] => [
  { id: 'pictures', type: 'raster', source: 'pictures', paint: { 'raster-fade-duration': 150 } },
  ...groundLayers(paint).filter(({ type }) => type !== 'background'),
];

/** The whole look of a map, as its configuration says. */
export function styleOf(
  { type = 'standard', style = '[]', traffic }: MapConfiguration,
  fences: readonly Fence[],
): StyleSpecification {
  const isPhoto = type !== 'standard';
  const rules: readonly Rule[] = isPhoto ? PHOTO_RULES[type] : JSON.parse(style);
  const paint = paintOf(rules, ownColor);
  const ground = paint('landscape.natural', 'geometry.fill');
  return {
    version: 8,
    metadata: { isDark: isPhoto || (ground !== undefined && isDark(ground)) },
    sources: {
      [STREETS]: streetTiles,
      ...(isPhoto && { pictures: pictureTiles }),
      ...fenceSource(fences),
    },
    layers: [
      ...(isPhoto ? pictureLayers(paint) : groundLayers(paint)),
      ...(traffic ? [trafficLayer] : []),
      ...fenceLayers,
      ...labelLayers(paint),
    ],
  };
}
