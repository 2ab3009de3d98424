import type { Map as GLMap, LineLayerSpecification, LngLatBoundsLike } from 'maplibre-gl';
import { getCoordinateBounds } from '../../base/geo';
import { loadLibrary } from '../map/browser/library';
import { styleOf } from '../map/browser/style';
import { STREETS } from '../map/looks/layers';
import type { MarkerPicture } from '../map/types';
import { within } from '../within';
import type { RideLook } from './picture';
import type { TrackPoint } from './timeline';
import { frameOf, HEIGHT, linesOf, WIDTH } from './trackLines';

/** Pixels to a point of what is drawn, and of the markers' pictures. */
const DENSITY = 2;
const MARKER_DENSITY = 3;
/** After so many ms the picture shows what there is of the map. */
const PATIENCE = 6000;
/** Ms between two looks at the graphics card. */
const PAUSE = 10;

/** How far the map's credit stays from the edges; a large picture has words below this part. */
const CREDIT_EDGE = 8;
const FREE_UNTIL = 0.65;

const RIDE = 'ride';

/** The map's look with the track on it, below the names. Signs would crowd so small a picture. */
function styleWith(track: readonly TrackPoint[], look: RideLook) {
  const { mapStyle } = look;
  const style = styleOf({ style: mapStyle }, []);
  const layers = style.layers.filter(({ layout = {} }) => !('icon-image' in layout));
  const names = layers.findIndex(({ type }) => type === 'symbol');
  const line: LineLayerSpecification = {
    id: RIDE,
    type: 'line',
    source: RIDE,
    layout: { 'line-cap': 'round', 'line-join': 'round' },
    paint: { 'line-color': ['get', 'color'], 'line-width': 4 },
  };
  const data: GeoJSON.FeatureCollection = {
    type: 'FeatureCollection',
    features: linesOf(track, look).map(({ color, points }) => ({
      type: 'Feature',
      properties: { color },
      geometry: { type: 'LineString', coordinates: points.map(({ lng, lat }) => [lng, lat]) },
    })),
  };
  return {
    ...style,
    sources: { ...style.sources, [RIDE]: { type: 'geojson', data } as const },
    layers: layers.toSpliced(names, 0, line),
  };
}

function boundsOf(track: readonly TrackPoint[]): LngLatBoundsLike {
  const { minLng, minLat, maxLng, maxLat } = getCoordinateBounds(track);
  return [minLng, minLat, maxLng, maxLat];
}

async function drawMarker(
  context: CanvasRenderingContext2D,
  map: GLMap,
  { lat, lng }: TrackPoint,
  { uri = '', x = 0.5, y = 0.5 }: MarkerPicture,
) {
  const image = new Image();
  image.src = uri;
  await image.decode();
  const place = map.project([lng, lat]);
  const [width, height] = [image.width / MARKER_DENSITY, image.height / MARKER_DENSITY];
  context.drawImage(image, place.x - x * width, place.y - y * height, width, height);
}

/** Who made the map, in small letters: a picture goes where nobody can ask the map itself. */
function writeCredit(context: CanvasRenderingContext2D, map: GLMap, height: number) {
  const credit = map.getSource(STREETS)?.attribution;
  if (!credit) return;
  const { textContent } = new DOMParser().parseFromString(credit, 'text/html').body;
  const { isDark } = map.getStyle().metadata as { isDark: boolean };
  context.font = '8px sans-serif';
  context.textAlign = 'right';
  context.lineWidth = 2;
  context.strokeStyle = isDark ? '#0d151dcc' : '#ffffffcc';
  context.fillStyle = isDark ? '#dfe6ec' : '#2b333b';
  for (const write of ['strokeText', 'fillText'] as const) {
    context[write](textContent, WIDTH - CREDIT_EDGE, height);
  }
}

/** The map that nobody sees, as long as there are rides to be drawn. */
let opened: GLMap | undefined;
let frame: HTMLElement | undefined;

/**
 * The page has rested when it had time at so many looks in a row, one each so many ms. What moves on it
 * leaves it no more than a few ms at once, so any will do; and nobody waits for long.
 */
const LOOKS = 3;
const LOOK_EVERY = 150;
const MOST = 1500;

const hasTime = (): Promise<boolean> =>
  new Promise((resolve) => {
    if (!window.requestIdleCallback) return resolve(true);
    window.requestIdleCallback((idle) => resolve(!idle.didTimeout), { timeout: LOOK_EVERY });
  });

async function rest(): Promise<void> {
  const end = Date.now() + MOST;
  for (let looks = 0; looks < LOOKS && Date.now() < end; ) {
    await new Promise((resolve) => setTimeout(resolve, LOOK_EVERY));
    looks = (await hasTime()) ? looks + 1 : 0;
  }
}

/** The first pictures are asked for while the home page is being drawn, which goes before. */
let rested: Promise<void> | undefined;

async function openMap(): Promise<GLMap> {
  rested ??= rest();
  await rested;
  const library = await loadLibrary();
  frame ??= document.createElement('div');
  frame.style.cssText = `position: fixed; left: -${WIDTH}px; width: ${WIDTH}px; height: ${HEIGHT}px`;
  frame.ariaHidden = 'true';
  document.body.append(frame);
  const map = new library.Map({
    container: frame,
    pixelRatio: DENSITY,
    interactive: false,
    attributionControl: false,
    fadeDuration: 0,
    canvasContextAttributes: { preserveDrawingBuffer: true },
  });
  // What of the map can't be had stays empty.
  map.on('error', () => {});
  return map;
}

/** Resolves when the graphics card has done what it was told so far. */
async function untilDone(gl: WebGL2RenderingContext): Promise<void> {
  const fence = gl.fenceSync(gl.SYNC_GPU_COMMANDS_COMPLETE, 0);
  if (!fence) return;
  gl.flush();
  const end = Date.now() + PATIENCE;
  while (gl.getSyncParameter(fence, gl.SYNC_STATUS) === gl.UNSIGNALED && Date.now() < end) {
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
  }
  gl.deleteSync(fence);
}

/** Draws what the map shows. Who takes it right from the graphics card holds up the page meanwhile. */
async function drawMap(context: CanvasRenderingContext2D, map: GLMap): Promise<void> {
  const gl = map.getCanvas().getContext('webgl2');
  if (!gl) return context.drawImage(map.getCanvas(), 0, 0);
  const { drawingBufferWidth: width, drawingBufferHeight: height } = gl;
  const row = 4 * width;
  const pixels = new Uint8Array(row * height);
  const copy = gl.createBuffer();
  gl.bindBuffer(gl.PIXEL_PACK_BUFFER, copy);
  gl.bufferData(gl.PIXEL_PACK_BUFFER, pixels.length, gl.STREAM_READ);
  gl.readPixels(0, 0, width, height, gl.RGBA, gl.UNSIGNED_BYTE, 0);
  gl.bindBuffer(gl.PIXEL_PACK_BUFFER, null);
  await untilDone(gl);
  gl.bindBuffer(gl.PIXEL_PACK_BUFFER, copy);
  gl.getBufferSubData(gl.PIXEL_PACK_BUFFER, 0, pixels);
  gl.bindBuffer(gl.PIXEL_PACK_BUFFER, null);
  gl.deleteBuffer(copy);
  // Its lowest row comes first.
  const image = context.createImageData(width, height);
  for (let y = 0; y < height; y++) {
    image.data.set(pixels.subarray(y * row, (y + 1) * row), (height - 1 - y) * row);
  }
  context.putImageData(image, 0, 0);
}

/**
 * A picture as a text, which unlike the address of a blob goes when nobody holds it any more. The
 * browser makes it beside the page's own work.
 */
async function textOf(canvas: HTMLCanvasElement): Promise<string> {
  const blob = await new Promise<Blob | null>((resolve) =>
    canvas.toBlob(resolve, 'image/webp', 0.85),
  );
  if (!blob) throw new Error('There is no room for a picture');
  const reader = new FileReader();
  return new Promise((resolve, reject) => {
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });
}

export function closeMap(): void {
  opened?.remove();
  frame?.remove();
  opened = undefined;
  frame = undefined;
}

export async function drawRide(
  track: readonly TrackPoint[],
  look: RideLook,
): Promise<string | undefined> {
  opened ??= await openMap();
  const map = opened;
  const { height, padding } = frameOf(look);
  if (frame && frame.clientHeight !== height) {
    frame.style.height = `${height}px`;
    map.resize();
  }
  map.setStyle(styleWith(track, look));
  map.fitBounds(boundsOf(track), { padding, maxZoom: 16, duration: 0 });
  map.triggerRepaint();
  const isDrawn = await within(PATIENCE, map.once('idle') as Promise<unknown>);
  // In a page that nobody sees the browser draws nothing by itself.
  if (!isDrawn) map.redraw();

  const canvas = document.createElement('canvas');
  canvas.width = WIDTH * DENSITY;
  canvas.height = height * DENSITY;
  const context = canvas.getContext('2d', { willReadFrequently: true })!;
  await drawMap(context, map);
  context.scale(DENSITY, DENSITY);
  if (look.begin) await drawMarker(context, map, track[0]!, look.begin);
  if (look.end) await drawMarker(context, map, track.at(-1)!, look.end);
  writeCredit(context, map, look.isLarge ? height * FREE_UNTIL : height - CREDIT_EDGE);
  return textOf(canvas);
}
