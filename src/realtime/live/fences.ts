import { Realm } from '../../store';
import { readFence } from '../../store/alertDetails';
import { CUSTOM_ALERT_TYPES, GF_MARKERS } from '../../store/constants';
import { CAMERA, drawFence, type MapOperations } from '../map';

/** The kind of a fence that is none of the others. */
const OTHER = 5;

/** Vehicles and fences have numbers of their own, so their keys on the map must differ. */
const KEY = 'fence-';

/** Draws the user's geofences that are switched on. */
export function plotFences(map: MapOperations): void {
  const fences = Realm.objects('Triggers').filtered('typ == $0', CUSTOM_ALERT_TYPES.GEO_FENCE);
  for (const row of fences) {
    const { idx, nm } = row;
    const fence = readFence(row);
    if (!fence?.isEnabled) continue;
    const { clat, clong, r = 0, gfTyp = OTHER } = fence;
    const centre = { latitude: clat, longitude: clong };
    const key = `${KEY}${idx}`;
    drawFence(map, `${key}-area`, centre, r);
    const mcfg = { ...GF_MARKERS[gfTyp], key, title: nm };
    map.createMWC(key, { mcfg, nm: nm.toUpperCase() }, centre, 0, 0, CAMERA.STAYS);
  }
}

/** The name of the fence whose marker has this key. */
export function fenceWith(key: string): string | undefined {
  if (!key.startsWith(KEY)) return undefined;
  return Realm.objectForPrimaryKey('Triggers', Number(key.slice(KEY.length)))?.nm;
}
