import { ColorsList, type MarkerStyle, markerStylesOf } from '../../markers';
import type { MarkerColor } from '../../markers/types';
import { Realm, type Row } from '../../store';
import { vehConventions } from '../../store/constants';

/** A vehicle as far as its marker shows it: a live row or a copy. */
export type MarkedVehicle = Pick<Row<'Bikes'>, 'idx' | 'typ' | 'icon' | 'iconColor' | 'img'>;

/** What is known only on this phone, and at once: the server learns of it later. */
const keysOf = (vid: number) => ({ icon: `SEL_VEH_ICON_${vid}`, color: `SEL_VEH_COLOR_${vid}` });

/** The number of the style that the user has chosen, or else of the first one. */
export const chosenIcon = ({ idx, typ, icon }: MarkedVehicle): number =>
  Realm.getValueFromKeyValue<number>(keysOf(idx).icon) ?? icon ?? markerStylesOf(typ)[0]!.idx;

export const chosenColor = ({ idx, iconColor }: MarkedVehicle): MarkerColor =>
  Realm.getValueFromKeyValue<MarkerColor>(keysOf(idx).color) ??
  ColorsList.find((color) => color.idx === iconColor) ??
  ColorsList[0];

export function keepLook(vid: number, icon: number, color: MarkerColor): void {
  const keys = keysOf(vid);
  Realm.write(() => {
    Realm.setKeyValue(keys.icon, icon);
    Realm.setKeyValue(keys.color, color);
  });
}

/** The marker of a vehicle. A style of another type, chosen before the type changed, gives way. */
export function styleOf(vehicle: MarkedVehicle): MarkerStyle {
  const styles = markerStylesOf(vehicle.typ);
  const icon = chosenIcon(vehicle);
  return styles.find(({ idx }) => idx === icon) ?? styles[0]!;
}

/** Whether vehicles of this type can be followed on the map, and so have markers of their own. */
export const hasMarker = (typ: number): boolean => typ <= vehConventions.other;
