import type { Position } from '../../base/geo';
import { platform } from '../../host';
import type { ScreenPoint } from '../../host/map';
import { getLabel, type Values } from '../../store';
import { readFence } from '../../store/alertDetails';
import { CUSTOM_ALERT_TYPES, GEOFENCE_PADDING_IOS } from '../../store/constants';
import type { GeofenceRecord } from '../triggers/customAlert';
import { FENCE_KINDS, kindOf } from './kinds';

/** Who is told by text message; the number has ten digits. */
export interface FenceContact {
  nm: string;
  mob: string;
}

/** A fence as its form holds it. */
export interface FenceDraft {
  idx?: number;
  title: string;
  gfTyp?: number;
  vids: readonly number[];
  /** Absent until the map has come to rest, or the phone has told where it is. */
  centre?: Position;
  /** Metres. */
  radius: number;
  /** What the place is called. */
  region: string;
  contact?: FenceContact;
}

/** What the form begins with: a stored fence, or a new one for a vehicle. */
export function draftOf(row: Values<'Triggers'> | undefined, vid: number | undefined): FenceDraft {
  const fence = row && readFence(row);
  if (!row || !fence) return { title: '', vids: vid ? [vid] : [], radius: 0, region: '' };
  const [contact] = fence.gfCts ?? [];
  return {
    idx: row.idx,
    title: row.nm,
    gfTyp: kindOf(fence.gfTyp).gfTyp,
    vids: row.vids,
    centre: { lat: fence.clat, lng: fence.clong },
    radius: fence.r ?? 0,
    region: '',
    contact: contact && { nm: contact.nm ?? '', mob: String(contact.mob) },
  };
}

/** Chooses what a fence stands for; a name that nobody has typed follows. */
export function withKind(draft: FenceDraft, gfTyp: number): FenceDraft {
  const names = FENCE_KINDS.map(({ label }) => getLabel(label));
  const isOwnName = draft.title !== '' && !names.includes(draft.title);
  const { label } = kindOf(gfTyp);
  const keepsName = isOwnName || label === 'OTHERS_LABEL';
  return { ...draft, gfTyp, title: keepsName ? draft.title : getLabel(label) };
}

export const isComplete = ({ gfTyp, title }: FenceDraft): boolean =>
  gfTyp !== undefined && title.trim() !== '';

/** What the servers keep. Whoever saves a fence wants it on. */
export function recordOf(draft: FenceDraft): GeofenceRecord {
  const { idx, title, gfTyp = 0, vids, centre = { lat: 0, lng: 0 }, radius, region } = draft;
  const { contact } = draft;
  return {
    r: radius,
    title,
    clat: centre.lat,
    clong: centre.lng,
    vehIdArr: vids,
    typ: CUSTOM_ALERT_TYPES.GEO_FENCE,
    gfTyp,
    ts: Date.now(),
    region,
    isEnabled: true,
    ...(contact && { gfCts: [{ nm: contact.nm, mob: Number(contact.mob) }] }),
    ...(idx && { idx }),
  };
}

export interface Size {
  width: number;
  height: number;
}

/** Points from the left edge of the map to the circle that stands on it. */
const MARGIN = 70;

/** The point of the map through which the circle runs. */
export function pointOnCircle({ height }: Size): ScreenPoint {
  const more = platform.isAndroid ? 0 : GEOFENCE_PADDING_IOS;
  return { x: MARGIN + more, y: height / 2 + more };
}

const EARTH = 2 * Math.PI * 6_371_000;
const CLOSE = 17;

/** The zoom at which the circle on the screen has a radius in metres; a close one for none. */
export function zoomFor(radius: number, { lat }: Position, size: Size): number {
  if (!radius) return CLOSE;
  const { x, y } = pointOnCircle(size);
  const points = Math.hypot(size.width / 2 - x, size.height / 2 - y);
  const around = EARTH * Math.cos((lat * Math.PI) / 180);
  return Math.log2((around * points) / (256 * radius));
}
