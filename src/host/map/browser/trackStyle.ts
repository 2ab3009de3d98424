import type { LayerSpecification, SourceSpecification } from 'maplibre-gl';
import type { TrackLine } from '../playback/lines';
import { lngLat } from './MapCamera';

export const TRACK = 'track';

export const trackData = (lines: readonly TrackLine[]): GeoJSON.FeatureCollection => ({
  type: 'FeatureCollection',
  features: lines.map(({ color, width, points }) => ({
    type: 'Feature',
    properties: { color, width },
    geometry: { type: 'LineString', coordinates: points.map(lngLat) },
  })),
});

export const trackSource = (lines: readonly TrackLine[]): Record<string, SourceSpecification> => ({
  [TRACK]: { type: 'geojson', data: trackData(lines) },
});

export const trackLayer: LayerSpecification = {
  id: TRACK,
  type: 'line',
  source: TRACK,
  layout: { 'line-join': 'round' },
  paint: { 'line-color': ['get', 'color'], 'line-width': ['get', 'width'] },
};
