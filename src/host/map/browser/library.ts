import { afterFrames } from '../../../base/afterFrames';
import { untilLoaded } from '../../../base/untilLoaded';

/** The drawing library: it is large, and comes only when a map is first shown. */
export type Library = typeof import('maplibre-gl');

let loading: Promise<Library> | undefined;

/** So many frames the page around the first map has to itself, as starting the library takes a while. */
const HEAD_START = 3;

async function load(): Promise<Library> {
  await new Promise<void>((resolve) => afterFrames(HEAD_START, resolve));
  const library = await untilLoaded(() => import('maplibre-gl'));
  // The ending makes the library start it as a plain script, which is what the builder makes of it.
  library.setWorkerUrl(
    `${require.unstable_resolveWorker('maplibre-gl/dist/maplibre-gl-worker.mjs')}#.cjs`,
  );
  return library;
}

export function loadLibrary(): Promise<Library> {
  loading ??= load();
  return loading;
}
