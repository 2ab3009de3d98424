import type { LayerSpecification, SourceSpecification } from 'maplibre-gl';
import { alphaLast } from '../looks/color';
import type { Position } from '../types';
import { strokePoints } from './strokes';

export interface Fence {
  key: string;
  centre: Position;
  /** Metres. */
  radius: number;
  fill: string;
  stroke: string;
  strokeWidth: number;
  zIndex: number;
}

export const FENCES = 'fences';
const CORNERS = 72;
const METRES_TO_A_DEGREE = 111_195;

function outline({ centre: { latitude, longitude }, radius }: Fence): [number, number][] {
  const up = radius / METRES_TO_A_DEGREE;
  const across = up / Math.cos((latitude * Math.PI) / 180);
  return Array.from({ length: CORNERS + 1 }, (_, corner) => {
    const angle = ((corner % CORNERS) / CORNERS) * 2 * Math.PI;
    return [longitude + across * Math.cos(angle), latitude + up * Math.sin(angle)];
  });
}

export const fenceData = (fences: readonly Fence[]): GeoJSON.FeatureCollection => ({
  type: 'FeatureCollection',
  features: fences.map((fence) => ({
    type: 'Feature',
    properties: {
      fill: alphaLast(fence.fill),
      stroke: alphaLast(fence.stroke),
      width: strokePoints(fence.strokeWidth),
      order: fence.zIndex,
    },
    geometry: { type: 'Polygon', coordinates: [outline(fence)] },
  })),
});

export const fenceSource = (fences: readonly Fence[]): Record<string, SourceSpecification> => ({
  // Without tolerance a fence stays round also from afar.
  [FENCES]: { type: 'geojson', data: fenceData(fences), tolerance: 0 },
});

export const fenceLayers: readonly LayerSpecification[] = [
  {
    id: 'fence areas',
    type: 'fill',
    source: FENCES,
    layout: { 'fill-sort-key': ['get', 'order'] },
    paint: { 'fill-color': ['get', 'fill'], 'fill-antialias': false },
  },
  {
    id: 'fence edges',
    type: 'line',
    source: FENCES,
    layout: { 'line-sort-key': ['get', 'order'] },
    paint: { 'line-color': ['get', 'stroke'], 'line-width': ['get', 'width'] },
  },
];
