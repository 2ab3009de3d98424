import { platform } from '../../host';
import { Realm } from '../../store';
import { CUSTOM_ALERT_TYPES, GF_MARKERS } from '../../store/constants';
import { CAMERA, type MapOperations } from '../map';

const FILL = '#3300a8e2';
const STROKE = '#00a8e2';
const ABOVE_ALL = 999;

/** Vehicles and fences have numbers of their own, so their keys on the map must differ. */
const KEY = 'fence-';

interface Fence {
  isEnabled?: boolean;
  clat: number;
  clong: number;
  /** Metres. */
  r: number;
  gfTyp: number;
}

/** Nothing when the fence was stored in a form that nobody can read. */
function readFence(meta: string): Fence | undefined {
  try {
    return JSON.parse(meta) ?? undefined;
  } catch {
    return undefined;
  }
}

/** Draws the user's geofences that are switched on. */
export function plotFences(map: MapOperations): void {
  const width = platform.isAndroid ? 7 : 3;
  for (const { idx, nm, meta } of Realm.objects('Triggers').filtered(
    'typ == $0',
    CUSTOM_ALERT_TYPES.GEO_FENCE,
  )) {
    const fence = readFence(meta);
    if (!fence?.isEnabled) continue;
    const { clat, clong, r, gfTyp } = fence;
    const centre = { latitude: clat, longitude: clong };
    const key = `${KEY}${idx}`;
    map.createFence(`${key}-area`, centre, r, FILL, STROKE, width, ABOVE_ALL);
    const mcfg = { ...GF_MARKERS[gfTyp], key, title: nm };
    map.createMWC(key, { mcfg, nm: nm.toUpperCase() }, centre, 0, 0, CAMERA.STAYS);
  }
}

/** The name of the fence whose marker has this key. */
export function fenceWith(key: string): string | undefined {
  if (!key.startsWith(KEY)) return undefined;
  return Realm.objectForPrimaryKey('Triggers', Number(key.slice(KEY.length)))?.nm;
}
