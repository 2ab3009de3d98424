/*
 * Cuts the town into vector tiles and packs each as protobuf bytes. A tile is read from one index
 * of large things and, from depth 13 on, also from an index of small things around it. Each index
 * is built when first needed and then shared through kept. layersOf sorts what both give into
 * layers.
 */
import GeoJSONVT, { type LegacyFeature } from 'geojson-vt';
import vtPbf from 'vt-pbf';
import { mainStreets, smallThings } from './blocks';
import type { Layer, TownFeature } from './feature';
import { spotOf } from './ground';
import { largeThings } from './town';
import { trafficOn } from './traffic';

export interface Tile {
  z: number;
  x: number;
  y: number;
}
export type TileLayers = Partial<Record<Layer, { features: LegacyFeature[] }>>;

/** Maps enlarge these tiles when they show more than this. */
export const DEEPEST = 14;
/** From here on small things are seen; they are made for one tile of this depth at a time. */
const SMALL = 13;

const sliced = (features: TownFeature[]) =>
  new GeoJSONVT(
    { type: 'FeatureCollection', features },
    { maxZoom: DEEPEST, indexMaxZoom: 5, buffer: 64, tolerance: 3 },
  );

const kept = new Map<string, GeoJSONVT>();

function keep(name: string, make: () => TownFeature[]): GeoJSONVT {
  const tiles = kept.get(name) ?? sliced(make());
  kept.set(name, tiles);
  return tiles;
}

const cornerOf = ({ z, x, y }: Tile) => {
  const north = Math.PI * (1 - (2 * y) / 2 ** z);
  return spotOf([(Math.atan(Math.sinh(north)) * 180) / Math.PI, (x / 2 ** z) * 360 - 180]);
};

function smallThingsNear({ z, x, y }: Tile): GeoJSONVT {
  // At depth 14 part is 2, so column 11643 falls into 5821, and four tiles share one index.
  const part = 2 ** (z - SMALL);
  const from = { z: SMALL, x: Math.floor(x / part), y: Math.floor(y / part) };
  return keep(`${from.x} ${from.y}`, () => {
    const [west, north] = cornerOf(from);
    // The north-west corner of the next tile diagonally is the south-east corner of this one.
    const [east, south] = cornerOf({ z: SMALL, x: from.x + 1, y: from.y + 1 });
    return smallThings({ from: [west, south], to: [east, north] });
  });
}

function allLargeThings(): TownFeature[] {
  const things = [...largeThings, ...mainStreets()];
  // Traffic is worked out last, as it needs the finished streets of both sources.
  return [...things, ...trafficOn(things)];
}

/** The things of a tile by their layers, in units of 4096 to a side. */
export function layersOf(tile: Tile): TileLayers {
  const sources = [keep('large', allLargeThings)];
  if (tile.z >= SMALL) sources.push(smallThingsNear(tile));

  const layers: TileLayers = {};
  for (const source of sources) {
    for (const feature of source.getTile(tile.z, tile.x, tile.y)?.features ?? []) {
      const { layer, ...tags } = feature.tags as { layer: Layer };
      layers[layer] ??= { features: [] };
      // Adds a copy without the layer tag; the index keeps its tiles, and changing its own tags
      // would leave the next reading without a layer.
      layers[layer].features.push({ ...feature, tags });
    }
  }
  return layers;
}

export const vectorTile = (tile: Tile): Buffer =>
  Buffer.from(vtPbf.fromGeojsonVt(layersOf(tile), { version: 2 }));
