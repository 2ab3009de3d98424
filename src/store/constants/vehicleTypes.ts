import { pictureAddress } from './pictures';
import { HARNESS_TYPE } from './trackers';

/** Vehicle types, the `typ` of a vehicle, by their keys. */
export const vehConventions = {
  bike: 1,
  car: 2,
  rick: 3,
  truck: 4,
  other: 5,
  publicTransport: 6,
  cycle: 7,
  no_veh: 8,
} as const;
export type VehicleKey = keyof typeof vehConventions;
type VehicleType = (typeof vehConventions)[VehicleKey];

/** The vehicle types in the order of the choosers, with their names in the user's language. */
export const vehicleType = (Object.entries(vehConventions) as [VehicleKey, VehicleType][]).map(
  ([key, idx]) => ({ idx, key, nm: '' }),
);

/** Names that stay the same in every language. */
export const VEH_TYPE_NAMES: Readonly<Record<number, string>> = {
  1: '2 Wheeler',
  2: '4 Wheeler',
  3: '3 Wheeler',
  4: 'Heavy Vehicle',
  5: 'Other',
  6: 'Public Transport',
  7: 'Cycle',
  8: 'No Vehicle',
} satisfies Record<VehicleType, string>;

/** The photo of a vehicle that has none of its own, by its type. */
export const PLACEHOLDER_VEH: readonly (string | undefined)[] = [
  undefined,
  pictureAddress('photoBike'),
  pictureAddress('photoCar'),
  pictureAddress('photoRick'),
  pictureAddress('photoTruck'),
  pictureAddress('photoCar'),
];

/** The chooser's row has at least this many cells; the last ones may be empty. */
export const MIN_VEH_TYPES = 4;

const types = (...keys: VehicleKey[]): readonly number[] => keys.map((key) => vehConventions[key]);

/** The vehicle types that a feature is offered for. */
export const featuresMap = {
  calibration: types('bike', 'rick', 'car', 'truck'),
  leanAngle: types('bike'),
  fuelLogs: types('bike', 'car', 'rick', 'truck', 'other'),
  addVehicle: (harness?: number | null) =>
    harness === HARNESS_TYPE.OBD
      ? types('car', 'truck')
      : types('bike', 'car', 'rick', 'truck', 'other'),
};
