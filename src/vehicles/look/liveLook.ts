/*
 * Turns a vehicle and its live state into something to show on a map, in two independent ways.
 * getMarkerAsset puts together a picture's name from type and state, while getSelectedVehIcStyle
 * draws the chosen style in the chosen colour.
 */
import { RDH } from '../../base/services';
import { ColorsList, STYLES_BY_TYPE } from '../../markers';
import type { MarkerColor, MarkerState } from '../../markers/types';
import { Realm } from '../../store';
import { HW_TYPE, vehConventions } from '../../store/constants';
import { checkTarvoDevice, checkTarvoWisp } from '../../store/trackers';

/**
 * The limit itself does not count: 5 is still slow, 6 is running.
 */
const RUNNING_FROM_KMH = 5;

/**
 * Types without an entry become a bike.
 */
const PREFIXES: Readonly<Record<number, string>> = {
  2: 'car',
  3: 'rick',
  4: 'truck',
  5: 'wireless',
};

interface LiveState extends MarkerState {
  vid?: number | null;
}

function stateSuffix(type: number | null | undefined, state: LiveState, yellow: boolean): string {
  const { vid, mainPower, motion, ignition, spd } = state;
  // Only an explicit false counts; unknown power does not.
  if (mainPower === false && checkTarvoDevice(vid)) return 'Off';
  // Without a ride under way, ignition and speed play no part.
  if (!vid || !RDH?.isRideOngoingMap[vid]) return motion ? 'Motion' : '';
  if (!(ignition || checkTarvoWisp(vid)) || (spd ?? 0) <= RUNNING_FROM_KMH) return '';
  if (type !== vehConventions.other) return 'Running';
  return yellow ? 'RunningYellow' : 'RunningBlue';
}

/** The name of the picture that shows a vehicle in its live state; `yellow` suits a dark map. */
export function getMarkerAsset(
  shared: boolean,
  type: number | null | undefined,
  state: LiveState,
  yellow = true,
): string {
  const prefix = PREFIXES[type ?? 0] ?? 'bike';
  return `${prefix}Icon${shared ? 'Shared' : stateSuffix(type, state, yellow)}`;
}

interface MarkedVehicle {
  idx: number;
  typ?: number | null;
  hwtyp?: number | null;
  icon?: number | null;
  iconColor?: number | null;
}

/** The marker of a vehicle in the style and colour chosen for it. */
export function getSelectedVehIcStyle(
  vehicle: MarkedVehicle | null | undefined,
  styleId?: number | null,
  color?: MarkerColor | null,
  state: MarkerState = {},
): string | null | undefined {
  const styles = STYLES_BY_TYPE[vehicle?.typ ?? 0];
  if (!vehicle || !styles) return undefined;
  // The caller comes first, then the choice on this phone, then the vehicle's own row.
  const id =
    styleId ?? Realm.getValueFromKeyValue<number>(`SEL_VEH_ICON_${vehicle.idx}`) ?? vehicle.icon;
  const style = styles.find(({ idx }) => idx === id) ?? styles[0];
  // Here iconColor is a position counted from 1: 2 takes the second colour, while 0, null and
  // numbers past the end lead to the first.
  const chosenColor =
    color ??
    Realm.getValueFromKeyValue<MarkerColor>(`SEL_VEH_COLOR_${vehicle.idx}`) ??
    ColorsList[(vehicle.iconColor || 1) - 1] ??
    ColorsList[0];
  const isAlwaysPowered =
    vehicle.hwtyp === HW_TYPE.TARVO_WIRELESS || vehicle.hwtyp === HW_TYPE.TARVO_NIMBO;
  // mainPower comes after the spread so that it replaces the state's own value.
  return style?.getSVG(chosenColor, {
    ...state,
    mainPower: isAlwaysPowered || state.mainPower,
  });
}
