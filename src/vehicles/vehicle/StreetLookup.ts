import { type Position, sphericalCosinus } from '../../app/lib';
import { type Address, NativeBL } from '../../host';

interface VehiclePosition extends Partial<{ [Axis in keyof Position]: number | null }> {
  vid?: number | null;
}

/** A vehicle has to go so many metres before its street is looked up anew. */
const NEARBY = 1000;

const textOf = ({ premises, sublocality, knownName, locality }: Address): string =>
  [premises, sublocality || knownName, locality].filter(Boolean).join(', ');

/** Finds the street in which a vehicle is, and asks the phone for it as rarely as possible. */
export class StreetLookup {
  private place?: Position & { vid: number };
  private street = '';

  /** While the phone is looking, the street is an empty text; so it is without a vehicle. */
  find = ({ vid, lat, lng }: VehiclePosition, onStreet: (street: string) => void): void => {
    if (!vid || lat == null || lng == null) {
      onStreet('');
      return;
    }
    if (this.isNear(vid, lat, lng)) {
      onStreet(this.street);
      return;
    }
    const place = { vid, lat, lng };
    this.place = place;
    this.street = '';
    NativeBL.getAddressForLatLng({ lat, lng }, (address) => {
      // Meanwhile somebody has asked for another place.
      if (this.place !== place) return;
      this.street = textOf(address);
      onStreet(this.street);
    });
  };

  private isNear(vid: number, lat: number, lng: number): boolean {
    const { place } = this;
    return place?.vid === vid && sphericalCosinus(place.lat, place.lng, lat, lng) < NEARBY;
  }
}
