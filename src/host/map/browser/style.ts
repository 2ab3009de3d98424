import type { LayerSpecification, StyleSpecification } from 'maplibre-gl';
import { CLAIMS, claims } from '../looks/claims';
import { isDark } from '../looks/color';
import { groundLayers, labelLayers, STREETS } from '../looks/layers';
import { ownColor } from '../looks/own';
import { PHOTO_RULES } from '../looks/photo';
import { type Paint, paintOf, type Rule } from '../looks/rules';
import type { TrackLine } from '../playback/lines';
import type { MapConfiguration } from '../types';
import { type Fence, fenceLayers, fenceSource } from './fenceStyle';
import { pictureTiles, streetTiles } from './sources';
import { trackLayer, trackSource } from './trackStyle';

export const TRAFFIC = 'traffic';

const JAM: readonly (readonly [congestion: string, color: string])[] = [
  ['low', '#4fae6c'],
  ['moderate', '#f0a030'],
  ['heavy', '#e0483e'],
  ['severe', '#97201f'],
];

/** From close by there is a line for each direction, and room for the street's name between them. */
const trafficLayer: LayerSpecification = {
  id: TRAFFIC,
  type: 'line',
  source: STREETS,
  'source-layer': TRAFFIC,
  layout: { 'line-join': 'round' },
  paint: {
    'line-color': ['match', ['get', 'congestion'], ...JAM.flat(), '#4fae6c'] as never,
    'line-width': ['interpolate', ['linear'], ['zoom'], 9, 1, 14.9, 3.2, 15, 1.6, 18, 4.5],
    'line-gap-width': ['interpolate', ['linear'], ['zoom'], 14.9, 0, 15, 3, 16, 7.5, 18, 18],
    'line-opacity': 0.9,
  },
};

/** The picture shines through its streets, which would show where they overlap. */
const pictureLayers = (paint: Paint): LayerSpecification[] => [
  { id: 'pictures', type: 'raster', source: 'pictures', paint: { 'raster-fade-duration': 150 } },
  ...groundLayers(paint).flatMap((layer): LayerSpecification[] => {
    if (layer.type === 'background') return [];
    if (layer.type !== 'line') return [layer];
    return [{ ...layer, layout: { ...layer.layout, 'line-cap': 'butt' } }];
  }),
];

/**
 * Names that the look leaves out are there, but hidden: the library fails when some come, go or move
 * before it has drawn their tiles.
 */
function names(paint: Paint): LayerSpecification[] {
  const shown = new Map(labelLayers(paint).map((layer) => [layer.id, layer]));
  return labelLayers(ownColor).map(
    (layer) =>
      shown.get(layer.id) ??
      ({ ...layer, layout: { ...layer.layout, visibility: 'none' } } as LayerSpecification),
  );
}

/** The whole look of a map, as its configuration says. */
export function styleOf(
  { type = 'standard', style = '[]', traffic }: MapConfiguration,
  fences: readonly Fence[],
  track: readonly TrackLine[] = [],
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
      [CLAIMS]: claims,
      ...(isPhoto && { pictures: pictureTiles }),
      ...fenceSource(fences),
      ...trackSource(track),
    },
    layers: [
      ...(isPhoto ? pictureLayers(paint) : groundLayers(paint)),
      ...(traffic ? [trafficLayer] : []),
      ...fenceLayers,
      trackLayer,
      ...names(paint),
    ],
  };
}
