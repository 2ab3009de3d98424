import { hasPosition, type Position } from '../../base/geo';
import type { Address } from '../../host/types';
import type { LabelKey } from '../../store/labels';

interface PagePlace {
  lat: number;
  long: number;
}

/** An address as the pages of the service know it; older ones call some of its parts otherwise. */
export interface PageAddress {
  idx?: number;
  type?: string;
  address?: string;
  line?: string;
  pincode?: string | number;
  pin?: string | number;
  landmark?: string;
  location?: PagePlace;
}

/** What the picker hands back. */
export interface PickedAddress {
  fullAddress: string;
  /** The house, flat or block. */
  address: string;
  pinCode: string;
  directions: string;
  coordinates?: PagePlace;
  type?: string;
  isDefaultAddress: boolean;
  cityName?: string;
  stateName?: string;
  /** Of the address that was changed. */
  idx?: number;
}

/** The address while it is being chosen. */
export interface Draft {
  /** Nobody knows it at first. */
  place?: Position;
  /** What the place is called. */
  name: string;
  city?: string;
  state?: string;
  line: string;
  pin: string;
  directions: string;
  type?: string;
  isDefault: boolean;
}

const placeOf = ({ location }: PageAddress): Position | undefined => {
  const place = { lat: location?.lat, lng: location?.long };
  return hasPosition(place) ? place : undefined;
};

/** Goes on from an address of a page. */
export const draftOf = (page: PageAddress = {}): Draft => ({
  place: placeOf(page),
  name: '',
  line: page.address || page.line || '',
  pin: String(page.pincode || page.pin || ''),
  directions: page.landmark ?? '',
  type: page.type,
  isDefault: true,
});

/** What is found out about the place; without anything, what was known before stays. */
export function withFound(draft: Draft, { address, postalCode, city, state }: Address): Draft {
  if (!address && !postalCode && !city && !state) return draft;
  return { ...draft, name: address ?? draft.name, pin: postalCode ?? draft.pin, city, state };
}

const PIN = /^\d{6}$/;

/** What a new address lacks. */
export function faultOf({ line, type, pin }: Draft): LabelKey | undefined {
  if (!line.trim()) return 'PLS_PRVD_ADRS';
  if (!type) return 'SLCT_ADR_TYP';
  return PIN.test(pin) ? undefined : 'ENTR_VLD_PIN';
}

export const pickedFrom = (draft: Draft, idx?: number): PickedAddress => ({
  fullAddress: draft.name,
  address: draft.line,
  pinCode: draft.pin,
  directions: draft.directions,
  coordinates: draft.place && { lat: draft.place.lat, long: draft.place.lng },
  type: draft.type,
  isDefaultAddress: draft.isDefault,
  cityName: draft.city,
  stateName: draft.state,
  ...(idx !== undefined && { idx }),
});
