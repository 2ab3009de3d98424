import { RUNNING_FROM_KMH } from '../../base/motion';
import { RDH } from '../../base/services';
import { ColorsList, type MarkerStyle, markerStylesOf, STYLES_BY_TYPE } from '../../markers';
import type { MarkerColor, MarkerState } from '../../markers/types';
import { Realm } from '../../store';
import { kindOf, REALM_KEY_VALUE_KEYS, vehConventions } from '../../store/constants';
import { trackerIn, trackerOf } from '../../store/trackers';

/** A vehicle as far as its marker shows it: a live row or a copy. */
export interface MarkedVehicle {
  idx: number;
  typ?: number | null;
  hwtyp?: number | null;
  icon?: number | null;
  iconColor?: number | null;
  img?: string | null;
}

/** What is known only on this phone, and at once: the server learns of it later. */
const { SEL_VEH_ICON, SEL_VEH_COLOR } = REALM_KEY_VALUE_KEYS;

/** Whether vehicles of this type can be followed on the map, and so have markers of their own. */
export const hasMarker = (typ: number | null | undefined): boolean => (typ ?? 0) in STYLES_BY_TYPE;

/** The number of the style that the user has chosen, or else of the first one. */
export const chosenIcon = ({ idx, typ, icon }: MarkedVehicle): number =>
  Realm.getValueFromKeyValue(SEL_VEH_ICON(idx)) ?? icon ?? markerStylesOf(typ)[0]!.idx;

export const chosenColor = ({ idx, iconColor }: MarkedVehicle): MarkerColor =>
  Realm.getValueFromKeyValue(SEL_VEH_COLOR(idx)) ??
  ColorsList.find((color) => color.idx === iconColor) ??
  ColorsList[0];

export function keepLook(vid: number, icon: number, color: MarkerColor): void {
  Realm.write(() => {
    Realm.setKeyValue(SEL_VEH_ICON(vid), icon);
    Realm.setKeyValue(SEL_VEH_COLOR(vid), color);
  });
}

/** The marker of a vehicle. A style of another type, chosen before the type changed, gives way. */
export function styleOf(vehicle: MarkedVehicle, icon = chosenIcon(vehicle)): MarkerStyle {
  const styles = markerStylesOf(vehicle.typ);
  return styles.find(({ idx }) => idx === icon) ?? styles[0]!;
}

/** How a vehicle is doing, by its last message; one that has fallen silent on its way is at rest. */
export function stateNow<State extends MarkerState>(vid: number, state: State): State {
  const ran = !!state.ignition || (state.spd ?? 0) > RUNNING_FROM_KMH;
  const isSilent = ran && RDH?.isRideOngoingMap[vid] === false;
  return isSilent ? { ...state, ignition: false, motion: false, spd: 0 } : state;
}

export const stateShown = (vehicle: MarkedVehicle, state: MarkerState): MarkerState => ({
  ...stateNow(vehicle.idx, state),
  mainPower: !trackerOf(vehicle).tellsPowerCut || state.mainPower,
});

/**
 * The marker of a vehicle for the map, as a drawing in the look that its user or the caller has
 * chosen. Null: it is shown by its photo.
 */
export function getSelectedVehIcStyle(
  vehicle: MarkedVehicle | null | undefined,
  icon?: number | null,
  color?: MarkerColor | null,
  state: MarkerState = {},
): string | null | undefined {
  if (!vehicle || !hasMarker(vehicle.typ)) return undefined;
  const style = styleOf(vehicle, icon ?? undefined);
  return style.getSVG(color ?? chosenColor(vehicle), stateShown(vehicle, state));
}

interface LiveState extends MarkerState {
  vid?: number | null;
}

function stateSuffix(type: number | null | undefined, state: LiveState, yellow: boolean): string {
  const { vid, mainPower, motion, ignition, spd } = state;
  const { tellsPowerCut, knowsIgnition } = trackerIn(vid);
  if (mainPower === false && tellsPowerCut) return 'Off';
  if (!vid || !RDH?.isRideOngoingMap[vid]) return motion ? 'Motion' : '';
  if (!(ignition || !knowsIgnition) || (spd ?? 0) <= RUNNING_FROM_KMH) return '';
  if (type !== vehConventions.other) return 'Running';
  return yellow ? 'RunningYellow' : 'RunningBlue';
}

/**
 * The name of the picture for a vehicle of which only the type and the state count, as for somebody
 * else's; `yellow` suits a dark map.
 */
export function getMarkerAsset(
  shared: boolean,
  type: number | null | undefined,
  state: LiveState,
  yellow = true,
): string {
  const prefix = kindOf(type).marker ?? 'bike';
  const now = state.vid ? stateNow(state.vid, state) : state;
  return `${prefix}Icon${shared ? 'Shared' : stateSuffix(type, now, yellow)}`;
}
