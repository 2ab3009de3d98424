import type { Map as GLMap, LineLayerSpecification, LngLatBoundsLike } from 'maplibre-gl';
import { getCoordinateBounds } from '../../base/geo';
import { loadLibrary } from '../map/browser/library';
import { styleOf } from '../map/browser/style';
import type { MarkerPicture } from '../map/types';
import { within } from '../within';
import type { RideLook } from './picture';
import type { TrackPoint } from './timeline';

/** In points. */
const WIDTH = 400;
const HEIGHT = 200;
const LARGE_HEIGHT = 560;
/** Leaves room for the markers, and for what cards write over the picture's edges. */
const PADDING = { top: 64, right: 40, bottom: 44, left: 40 };
/** Pixels to a point of what is drawn, and of the markers' pictures. */
const DENSITY = 2;
const MARKER_DENSITY = 3;
/** After so many ms the picture shows what there is of the map. */
const PATIENCE = 6000;

const RIDE = 'ride';

/** The parts of a track in their colours. Between two rides there is none. */
function linesOf(track: readonly TrackPoint[], { color, windows = [] }: RideLook) {
  const lines: GeoJSON.Feature<GeoJSON.LineString, { color: string }>[] = [];
  for (const [i, { lng, lat, spd }] of track.entries()) {
    const before = track[i - 1];
    if (!before?.ignition) continue;
    const speed = (before.spd + spd) / 2;
    const own = windows.findLast(({ value }) => value <= speed)?.color ?? color;
    const line = lines.at(-1);
    const isNext = line?.properties.color === own && track[i - 2]?.ignition;
    if (isNext) line.geometry.coordinates.push([lng, lat]);
    else {
      const coordinates = [
        [before.lng, before.lat],
        [lng, lat],
      ];
      const geometry = { type: 'LineString', coordinates } as const;
      lines.push({ type: 'Feature', properties: { color: own }, geometry });
    }
  }
  return lines;
}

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
    features: linesOf(track, look),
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

/** The map that nobody sees, as long as there are rides to be drawn. */
let opened: GLMap | undefined;
let frame: HTMLElement | undefined;

async function openMap(): Promise<GLMap> {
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
  });
  // What of the map can't be had stays empty.
  map.on('error', () => {});
  return map;
}

export function closeMap(): void {
  opened?.remove();
  frame?.remove();
  opened = undefined;
  frame = undefined;
}

/** On a large picture there are words over the upper and the lower part, which the track leaves free. */
export async function drawRide(
  track: readonly TrackPoint[],
  look: RideLook,
): Promise<string | undefined> {
  opened ??= await openMap();
  const map = opened;
  const height = look.isLarge ? LARGE_HEIGHT : HEIGHT;
  if (frame && frame.clientHeight !== height) {
    frame.style.height = `${height}px`;
    map.resize();
  }
  map.setStyle(styleWith(track, look));
  const padding = look.isLarge
    ? { top: height * 0.22, bottom: height * 0.38, left: PADDING.left, right: PADDING.right }
    : PADDING;
  map.fitBounds(boundsOf(track), { padding, maxZoom: 16, duration: 0 });
  map.triggerRepaint();
  await within(PATIENCE, map.once('idle') as Promise<unknown>);

  const canvas = document.createElement('canvas');
  canvas.width = WIDTH * DENSITY;
  canvas.height = height * DENSITY;
  const context = canvas.getContext('2d')!;
  map.redraw();
  context.drawImage(map.getCanvas(), 0, 0);
  context.scale(DENSITY, DENSITY);
  if (look.begin) await drawMarker(context, map, track[0]!, look.begin);
  if (look.end) await drawMarker(context, map, track.at(-1)!, look.end);
  // Unlike the address of a blob, the text goes when nobody holds it any more.
  return canvas.toDataURL('image/webp', 0.85);
}
