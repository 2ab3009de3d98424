/** Who keeps the rides of this phone: a backup reads them, and a restore writes them. */
export interface RideData {
  /** What is kept about a vehicle, as anything with a JSON form. */
  of(vehicle: number): unknown;
  bringBack(kept: unknown): void;
}

let rideData: RideData = { of: () => null, bringBack() {} };

export const ridesOfPhone = (): RideData => rideData;

/** The application says where it keeps them; a phone with modules of its own knows by itself. */
export const setRideData = (source: RideData): void => {
  rideData = source;
};
