import { type Position, sphericalCosinus } from '../../base/geo';
import { type Address, NativeBL } from '../../host';

interface VehiclePosition extends Partial<{ [Axis in keyof Position]: number | null }> {
  vid?: number | null;
}

/** A vehicle has to go so many metres before its street is looked up anew. */
const NEARBY = 1000;
/** A street that was not found is looked up again after so many ms. */
const PATIENCE = 60_000;

const textOf = ({ premises, sublocality, knownName, locality }: Address): string =>
  [premises, sublocality || knownName, locality].filter(Boolean).join(', ');

/** Finds the street in which a vehicle is, and asks the phone for it as rarely as possible. */
export class StreetLookup {
  private place?: Position & { vid: number };
  private street = '';
  private askedAt = 0;
  /** Those who want the street that the phone is looking for. */
  private waiting: ((street: string) => void)[] = [];

  /** While the phone is looking, the street is an empty text; so it is without a vehicle. */
  find = ({ vid, lat, lng }: VehiclePosition, onStreet: (street: string) => void): void => {
    if (!vid || lat == null || lng == null) {
      onStreet('');
      return;
    }
    const isKnown = this.street !== '' || Date.now() - this.askedAt < PATIENCE;
    if (isKnown && this.isNear(vid, lat, lng)) {
      onStreet(this.street);
      if (this.waiting.length) this.waiting.push(onStreet);
      return;
    }
    // Nobody takes the street of the last vehicle for that of this one.
    if (this.place?.vid !== vid) onStreet('');
    const place = { vid, lat, lng };
    this.place = place;
    this.street = '';
    this.askedAt = Date.now();
    this.waiting = [onStreet];
    NativeBL.getAddressForLatLng({ lat, lng }, (address) => {
      // Meanwhile somebody has asked for another place.
      if (this.place !== place) return;
      this.street = textOf(address);
      for (const tell of this.waiting.splice(0)) tell(this.street);
    });
  };

  private isNear(vid: number, lat: number, lng: number): boolean {
    const { place } = this;
    return place?.vid === vid && sphericalCosinus(place.lat, place.lng, lat, lng) < NEARBY;
  }
}
