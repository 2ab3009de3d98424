import type { GlyphName } from '../../base/glyphs';
import { FUEL_TYPES } from './fuel';
import { type PictureName, pictureAddress } from './pictures';
import { HARNESS_TYPE } from './trackers';

type Feature = 'calibration' | 'leanAngle' | 'fuelLogs' | 'addVehicle' | 'obdSocket';

interface Kind {
  /** The `typ` of a vehicle. */
  idx: number;
  /** The same in every language. */
  name: string;
  wheels?: number;
  glyph: GlyphName;
  /** Stands in for a photo. */
  photo?: PictureName;
  /** Where a ride is played back. */
  onMap?: PictureName;
  /** What the names of its live markers begin with. */
  marker?: 'bike' | 'car' | 'rick' | 'truck' | 'wireless';
  /** On the button that changes its marker. */
  markerGlyph?: GlyphName;
  /** What it can run on; without any it has no tank either. */
  fuels?: readonly number[];
  /** Rupees for a kilometre on fuel, and on electricity. */
  costs?: readonly [fuel: number, electric: number];
  /** What is offered for it. */
  features?: readonly Feature[];
}

const { PETROL, DIESEL, ELECTRIC, CNG } = FUEL_TYPES;

/**
 * All that sets the types of vehicles apart, in the order of the choosers. A new one needs a row here,
 * its name in `labels.ts`, and its pictures in the catalogue of markers.
 */
const KINDS = {
  bike: {
    idx: 1,
    name: '2 Wheeler',
    wheels: 2,
    glyph: 'bikeicon',
    photo: 'photoBike',
    onMap: 'mapBike',
    marker: 'bike',
    markerGlyph: 'bike-edit',
    fuels: [PETROL, ELECTRIC],
    costs: [2, 0.25],
    features: ['addVehicle', 'calibration', 'fuelLogs', 'leanAngle'],
  },
  car: {
    idx: 2,
    name: '4 Wheeler',
    wheels: 4,
    glyph: 'caricon',
    photo: 'photoCar',
    onMap: 'mapCar',
    marker: 'car',
    markerGlyph: 'car-edit',
    fuels: [PETROL, DIESEL, ELECTRIC, CNG],
    costs: [5, 0.65],
    features: ['addVehicle', 'obdSocket', 'calibration', 'fuelLogs'],
  },
  rick: {
    idx: 3,
    name: '3 Wheeler',
    wheels: 3,
    glyph: 'rickicon',
    photo: 'photoRick',
    onMap: 'mapRick',
    marker: 'rick',
    markerGlyph: 'rick-edit',
    fuels: [PETROL, DIESEL, ELECTRIC, CNG],
    costs: [3, 0.4],
    features: ['addVehicle', 'calibration', 'fuelLogs'],
  },
  truck: {
    idx: 4,
    name: 'Heavy Vehicle',
    wheels: 6,
    glyph: 'truckicon',
    photo: 'photoTruck',
    onMap: 'mapTruck',
    marker: 'truck',
    markerGlyph: 'truck-edit',
    fuels: [PETROL, DIESEL, ELECTRIC],
    costs: [15, 2],
    features: ['addVehicle', 'obdSocket', 'calibration', 'fuelLogs'],
  },
  // Any object that a tracker follows. It has no tank of its own, but may ride on what has one.
  other: {
    idx: 5,
    name: 'Other',
    glyph: 'otherbgicon',
    photo: 'photoCar',
    marker: 'wireless',
    features: ['addVehicle', 'fuelLogs'],
  },
  // Rides that the phone records while somebody else drives.
  publicTransport: { idx: 6, name: 'Public Transport', glyph: 'bus' },
  cycle: { idx: 7, name: 'Cycle', wheels: 2, glyph: 'cycleicon', onMap: 'mapCycle' },
  no_veh: { idx: 8, name: 'No Vehicle', glyph: 'otherbgicon' },
} as const satisfies Record<string, Kind>;

export type VehicleKey = keyof typeof KINDS;
/** The types that are seen live on the map. */
export type MarkedType = Extract<(typeof KINDS)[VehicleKey], { marker: string }>['idx'];
type VehicleType = (typeof KINDS)[VehicleKey]['idx'];
type Typ = number | null | undefined;

const kinds = Object.entries(KINDS) as [VehicleKey, Kind & { idx: VehicleType }][];
const byType = new Map<Typ, Kind>(kinds.map(([, kind]) => [kind.idx, kind]));

/** Vehicle types, the `typ` of a vehicle, by their keys. */
export const vehConventions = Object.fromEntries(kinds.map(([key, { idx }]) => [key, idx])) as {
  readonly [Key in VehicleKey]: (typeof KINDS)[Key]['idx'];
};

/** What is known of a type; a later version of the servers may name others. */
export const kindOf = (typ: Typ): Kind => byType.get(typ) ?? KINDS.no_veh;

/** The vehicle types in the order of the choosers, with their names in the user's language. */
export const vehicleType = kinds.map(([key, { idx }]) => ({ idx, key, nm: '' }));

/** Names that stay the same in every language. */
export const VEH_TYPE_NAMES: Readonly<Record<number, string>> = Object.fromEntries(
  kinds.map(([, { idx, name }]) => [idx, name]),
);

/** The photo of a vehicle that has none of its own, by its type. */
export const PLACEHOLDER_VEH: readonly (string | undefined)[] = [
  undefined,
  ...kinds.map(([, { photo }]) => photo && pictureAddress(photo)),
];

/** The chooser's row has at least this many cells; the last ones may be empty. */
export const MIN_VEH_TYPES = 4;

const typesWith = (feature: Feature): readonly number[] =>
  kinds.flatMap(([, { idx, features }]) => (features?.includes(feature) ? idx : []));

/** The vehicle types that a feature is offered for. */
export const featuresMap = {
  calibration: typesWith('calibration'),
  leanAngle: typesWith('leanAngle'),
  fuelLogs: typesWith('fuelLogs'),
  addVehicle: (harness?: number | null) =>
    typesWith(harness === HARNESS_TYPE.OBD ? 'obdSocket' : 'addVehicle'),
};

export const isTwoWheeler = (typ: Typ): boolean => kindOf(typ).wheels === 2;

interface Fuelled {
  typ?: number | null;
  ftyp?: number | null;
}

/**
 * What there is to say of a vehicle's energy: the fuel that it burns, or what it saves without any.
 * Nothing is known of gas, nor of a bus that others drive.
 */
export function energyOf({ typ, ftyp }: Fuelled): 'fuel' | 'savings' | undefined {
  if (typ === vehConventions.publicTransport || ftyp === CNG) return undefined;
  if (ftyp === ELECTRIC) return 'savings';
  return featuresMap.fuelLogs.includes(typ ?? vehConventions.bike) ? 'fuel' : undefined;
}

/** Whether it has a tank with fuel of its own, so that its ways have a price. */
export const hasFuelTank = (vehicle: Fuelled): boolean =>
  energyOf(vehicle) === 'fuel' && !!kindOf(vehicle.typ).fuels;
