import type { Feature, Geometry, Position } from 'geojson';
import type { GeoJSONSourceSpecification } from 'maplibre-gl';

/** The source of the borders that the tiles for large areas lack. */
export const CLAIMS = 'claims';

/**
 * India's northern borders where others dispute them, as published maps in India have to show them.
 * They are as exact as maps of a whole country need, after a map by Victor Cazanave (CC BY 4.0).
 */
// biome-ignore format: a place a line would hide the shape
const NORTH: Position[] = [
  [75.28, 32.36], [74.99, 32.52], [74.65, 32.51], [74.65, 32.87], [74.29, 32.75],
  [73.68, 32.99], [73.53, 33.14], [73.54, 33.72], [73.37, 34.54], [73.62, 34.64],
  [73.69, 34.81], [73.97, 34.86], [74.05, 35.13], [73.7, 35.3], [73.73, 35.59],
  [73.26, 35.63], [73.09, 35.87], [72.58, 35.94], [72.64, 36.28], [73.13, 36.74],
  [73.86, 36.77], [73.73, 36.93], [74.04, 36.86], [74.61, 37.09], [74.88, 36.99],
  [75.29, 37.04], [75.65, 36.63], [76.58, 36.17], [76.76, 35.8], [77.23, 35.73],
  [77.42, 35.48], [78.08, 35.57], [78.28, 35.77], [78.61, 35.89], [79, 35.83],
  [79.19, 36.02], [79.37, 35.89], [79.87, 35.87], [80.17, 35.62], [80.19, 35.37],
  [79.96, 34.75], [79.71, 34.65], [79.68, 34.52], [79.44, 34.48], [79.52, 34.29],
  [79.38, 34.05], [79.11, 34.08], [78.87, 33.98], [79.04, 33.7], [78.87, 33.44],
  [79.03, 33.26], [79.36, 33.21], [79.31, 33.01], [79.5, 32.64], [78.93, 32.37],
  [78.73, 32.5],
];
// biome-ignore format: as above
const EAST: Position[] = [
  [91.6, 27.78], [91.87, 27.73], [92.16, 27.88], [92.26, 27.8], [92.51, 27.84],
  [92.69, 28.01], [92.63, 28.15], [93.17, 28.35], [93.13, 28.46], [93.28, 28.66],
  [93.87, 28.69], [94.16, 29.11], [94.5, 29.25], [94.58, 29.37], [94.75, 29.19],
  [95.4, 29.06], [95.55, 29.28], [96.03, 29.49], [96.19, 29.26], [96.34, 29.28],
  [96.06, 29.1], [96.11, 28.93], [96.47, 29.1], [96.42, 29.02], [96.56, 28.8],
  [96.21, 28.43], [96.35, 28.36], [96.61, 28.49], [96.94, 28.34], [97.04, 28.39],
  [97.35, 28.22],
];

const feature = (geometry: Geometry): Feature => ({ type: 'Feature', properties: {}, geometry });

/** The borders as lines; and the north as an area, for the tiles join a line through it with others. */
export const claims: GeoJSONSourceSpecification = {
  type: 'geojson',
  data: {
    type: 'FeatureCollection',
    features: [
      feature({ type: 'MultiLineString', coordinates: [NORTH, EAST] }),
      feature({ type: 'Polygon', coordinates: [[...NORTH, ...NORTH.slice(0, 1)]] }),
    ],
  },
};
