import { CL } from '../../base/services';
import { number, record } from '../../base/shapes';
import { NativeBL } from '../../host';
import type { FillPlace } from './api';
import type { FuelEntry } from './entries';

const isPlace = record({ lat: number, lng: number, ts: number });

function placeIn(event: string | null | undefined) {
  try {
    const place: unknown = JSON.parse(event || 'null');
    return isPlace(place) ? { lat: place.lat, lng: place.lng, ts: place.ts } : undefined;
  } catch (error) {
    CL.logException('place of a fill-up', error);
    return undefined;
  }
}

/** The server gets to know of a fill-up even if nobody can say where it was; in ms. */
const PATIENCE = 10_000;

/** Where a vehicle was filled up, if the phone knows. */
export function placeOfFill({ vid, fdt }: FuelEntry): Promise<FillPlace | undefined> {
  return new Promise((resolve) => {
    setTimeout(resolve, PATIENCE);
    NativeBL.getLocEventByTs(vid, Math.floor(fdt / 1000), (event) => {
      const place = placeIn(event);
      if (!place) return resolve(undefined);
      NativeBL.getAddressForLatLng(place, ({ address, line1 = '', line2 = '' }) =>
        resolve({ ...place, address: address || line1 + line2 }),
      );
    });
  });
}
