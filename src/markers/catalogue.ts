import { type MarkedType, vehConventions } from '../store/constants';
import { picture } from '../ui/pictures/picture';
import * as art from './art';
import { ColorsList } from './colors';
import type { Drawing, PreviewProps } from './drawing';
import type { MarkerStyle as StyleOnMap } from './types';

export interface MarkerStyle extends StyleOnMap {
  name: string;
  /** Its picture on screens; the style without one is shown by the vehicle's photo. */
  comp?: ReturnType<typeof picture<PreviewProps>>;
}

const [white] = ColorsList;

const style = (idx: number, name: string, { document, preview }: Drawing): MarkerStyle => ({
  idx,
  name,
  comp: picture(preview),
  // A colour that a later version has added is white here.
  getSVG: (color, state) => document(color ?? white, state),
});

const myVehicle: MarkerStyle = { idx: 11, name: 'My Vehicle', getSVG: () => null };

/** The styles of each kind of vehicle; the first one is shown until the user chooses. */
export const TwoWheelersList: readonly MarkerStyle[] = [
  style(7, 'Bike', art.bike),
  style(6, 'Scooty', art.scooty),
  myVehicle,
];
export const FourWheelersList: readonly MarkerStyle[] = [
  style(1, 'Sedan', art.sedan),
  style(2, 'Sedan 2', art.sedan2),
  style(5, 'Hatchback', art.hatchback),
  style(3, 'SUV', art.suv),
  style(4, 'SUV 2', art.suv2),
  myVehicle,
];
export const ThreeWheelersList: readonly MarkerStyle[] = [
  style(8, 'Auto-rikshaw', art.rickshaw),
  myVehicle,
];
export const HeavyVehiclesList: readonly MarkerStyle[] = [
  style(9, 'Bus', art.bus),
  style(10, 'Truck', art.truck),
  myVehicle,
];
export const OtherVehiclesList: readonly MarkerStyle[] = [style(12, 'Other', art.other)];

const { bike, car, rick, truck, other } = vehConventions;

export const STYLES_BY_TYPE: Readonly<Record<number, readonly MarkerStyle[] | undefined>> = {
  [bike]: TwoWheelersList,
  [car]: FourWheelersList,
  [rick]: ThreeWheelersList,
  [truck]: HeavyVehiclesList,
  // It has no other picture to choose from, but its photo.
  [other]: [...OtherVehiclesList, myVehicle],
} satisfies Record<MarkedType, readonly MarkerStyle[]>;

/** The styles to choose from for a vehicle; a type without any of its own takes the plain plate. */
export const markerStylesOf = (type?: number | null): readonly MarkerStyle[] =>
  STYLES_BY_TYPE[type ?? 0] ?? STYLES_BY_TYPE[other]!;
