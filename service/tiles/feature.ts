import type { Feature, Geometry } from 'geojson';
import { positionOf, type Spot } from './ground';

/** The layers of the tiles, as the OpenMapTiles schema names and fills them; traffic is our own. */
export const LAYERS = [
  'aerodrome_label',
  'aeroway',
  'boundary',
  'building',
  'landcover',
  'landuse',
  'park',
  'place',
  'poi',
  'traffic',
  'transportation',
  'transportation_name',
  'water',
  'water_name',
  'waterway',
] as const;
export type Layer = (typeof LAYERS)[number];

export type Properties = Record<string, string | number>;
export type TownFeature = Feature<Geometry, Properties & { layer: Layer }>;

const feature = (layer: Layer, properties: Properties, geometry: Geometry): TownFeature => ({
  type: 'Feature',
  properties: { ...properties, layer },
  geometry,
});

export const area = (layer: Layer, properties: Properties, outline: readonly Spot[]) =>
  feature(layer, properties, {
    type: 'Polygon',
    coordinates: [[...outline, outline[0]!].map(positionOf)],
  });

export const line = (layer: Layer, properties: Properties, spots: readonly Spot[]) =>
  feature(layer, properties, { type: 'LineString', coordinates: spots.map(positionOf) });

export const point = (layer: Layer, properties: Properties, spot: Spot) =>
  feature(layer, properties, { type: 'Point', coordinates: positionOf(spot) });

/** A street, and its name where it has one: the schema keeps the two apart. */
export function street(properties: Properties, spots: readonly Spot[]): TownFeature[] {
  const { name, ref, ...way } = properties;
  const drawn = line('transportation', way, spots);
  if (!name && !ref) return [drawn];
  return [drawn, line('transportation_name', properties, spots)];
}
