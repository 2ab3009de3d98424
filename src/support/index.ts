/** The front door of what helps users beside their vehicles. */
export { type AddressWishes, openAddressPicker } from './address/MapUserLocation';
export type { PageAddress, PickedAddress } from './address/rules';
