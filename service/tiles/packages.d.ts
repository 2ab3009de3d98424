/**
 * Types just the one call that vectorTiles makes to write layers as bytes.
 */
declare module 'vt-pbf' {
  import type { LegacyFeature } from 'geojson-vt';

  const vtPbf: {
    fromGeojsonVt(
      layers: Record<string, { features: LegacyFeature[] }>,
      options: { version: number },
    ): Uint8Array;
  };
  export default vtPbf;
}
