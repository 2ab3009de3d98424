import { type PictureName, pictureAddress } from './pictures';

/** A marker as the map takes it. */
export interface MarkerConfig {
  /** The point of the picture that stands on the place, in parts of its width and height. */
  x: number;
  y: number;
  /** The marker's key on the map; empty when each place has one of its own. */
  key: string;
  /** Lies on the ground and turns with the map. */
  flat: boolean;
  iconName: string;
  /** Absent when the picture is drawn for the vehicle. */
  uri?: string;
}

const KEYS = { begin: 'am', end: 'bm', vehicle: 'rtm', user: 'usm' } as const;

/** The keys of the markers at the two ends of a ride. */
export const getMarkerKeys = () => ({ aMarker: { key: KEYS.begin }, bMarker: { key: KEYS.end } });

/** The keys of the markers that stand in a circle. */
export const getMarkerWithCircleKeys = () => ({
  rt: { key: KEYS.vehicle },
  usr: { key: KEYS.user },
});

type Placement = Pick<MarkerConfig, 'x' | 'y' | 'flat'>;
const PIN: Placement = { x: 0.5, y: 1, flat: false };
const STANDING: Placement = { x: 0.5, y: 0.5, flat: false };
const LYING: Placement = { x: 0.5, y: 0.5, flat: true };
const VEHICLE: Placement = { x: 0.5, y: 0.62, flat: true };

interface Marker extends Placement {
  key?: string;
  picture?: PictureName;
  /** The name on the map where it is not its own. */
  iconName?: string;
}

const sameFor = <Name extends string>(
  names: readonly Name[],
  marker: (name: Name) => Marker,
): Record<Name, Marker> =>
  Object.fromEntries(names.map((name) => [name, marker(name)])) as Record<Name, Marker>;

const markers = {
  rend: { ...PIN, key: KEYS.end, picture: 'redMarker_s' },
  rbegin: { ...PIN, key: KEYS.begin, picture: 'greenMarker_s' },
  rtIdle: { ...LYING, key: KEYS.vehicle, picture: 'staticMarker' },
  rtIdleIgnOff: { ...LYING, key: KEYS.vehicle, picture: 'staticMarkerGrey' },
  rtIgOffMotion: { ...LYING, key: KEYS.vehicle, picture: 'staticMarkerBlueBorder' },
  rtMotion: { ...LYING, y: 0.76, key: KEYS.vehicle, picture: 'movingMarker' },
  rtVeh: { ...STANDING, key: KEYS.vehicle, picture: 'mapBike' },
  usr: { ...STANDING, key: KEYS.user, picture: 'mapUser' },
  emergencyVictim: { ...STANDING, picture: 'staticMarkerRed' },
  emergencyResponder: { ...STANDING, picture: 'staticMarkerGreen' },
  snapshotBegin: { ...PIN, key: KEYS.begin, picture: 'snapshotBegin', iconName: 'rbegin' },
  snapshotEnd: { ...PIN, key: KEYS.end, picture: 'snapshotEnd', iconName: 'rend' },
  ...sameFor(
    ['bikeIconShared', 'carIconShared', 'wirelessIconShared', 'rickIconShared', 'truckIconShared'],
    (picture) => ({ ...VEHICLE, picture }),
  ),
  ...sameFor(
    [
      'bikeIcon',
      'carIcon',
      'wirelessIcon',
      'rickIcon',
      'truckIcon',
      'bikeIconOff',
      'carIconOff',
      'rickIconOff',
      'truckIconOff',
      'wirelessIconOff',
      'bikeIconMotion',
      'carIconMotion',
      'rickIconMotion',
      'truckIconMotion',
      'wirelessIconMotion',
      'bikeIconRunning',
      'carIconRunning',
      'rickIconRunning',
      'truckIconRunning',
      'wirelessIconRunningBlue',
      'wirelessIconRunningYellow',
    ],
    () => VEHICLE,
  ),
  ...sameFor(
    ['bikeHA', 'bikeSB', 'bikeST', 'bikeOS', 'carHA', 'carSB', 'carST', 'carOS'],
    (picture) => ({ ...PIN, picture }),
  ),
} as const;

export type MarkerName = keyof typeof markers;

const configOf = (name: string, { x, y, flat, key, picture, iconName }: Marker): MarkerConfig => ({
  x,
  y,
  key: key ?? '',
  flat,
  iconName: iconName ?? name,
  ...(picture && { uri: pictureAddress(picture) }),
});

const markerNames = Object.keys(markers) as MarkerName[];

/** The markers; each value equals its name. */
export const MARKER_ICON_NAMES = Object.fromEntries(markerNames.map((name) => [name, name])) as {
  readonly [Name in MarkerName]: Name;
};

/** Every marker by name, as records that the caller may change. */
export const getMarkerConfig = () =>
  Object.fromEntries(markerNames.map((name) => [name, configOf(name, markers[name])])) as Record<
    MarkerName,
    MarkerConfig
  >;

/** The markers of fences by their `gfTyp`; the map gives each fence's marker its key. */
export const GF_MARKERS: Readonly<Record<number, MarkerConfig>> = {
  1: configOf('gfHome', { ...PIN, picture: 'home' }),
  2: configOf('gfOfc', { ...PIN, picture: 'building' }),
  3: configOf('gfHuman', { ...PIN, picture: 'person' }),
  4: configOf('gfParking', { ...PIN, picture: 'parking' }),
  5: configOf('gfOther', { ...PIN, picture: 'person' }),
};
