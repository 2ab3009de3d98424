import type { NewerRecord } from '../boards/types';

/** A device near the tracker that has its Bluetooth on. */
export interface Found {
  /** With colons. */
  address: string;
  name?: string;
  /** How strong its signal is. */
  rssi: number;
}

/** The list with one more record of the scan; this phone comes first. */
export function withRecord(
  list: readonly Found[],
  { addr, name, rssi }: NewerRecord,
  ownName: string,
): readonly Found[] {
  const address = addr?.[0];
  if (!address) return list;
  const known = list.find((one) => one.address === address);
  const found: Found = {
    address,
    // The board writes no blanks.
    name: name?.[0]?.replaceAll('_', ' ') || known?.name,
    rssi: Number(rssi?.[0]) || Number.NEGATIVE_INFINITY,
  };
  if (found.name === ownName) return [found, ...list.filter((one) => one !== known)];
  return known ? list.map((one) => (one === known ? found : one)) : [...list, found];
}

/** The device that is most likely this phone, where nothing else tells. */
export const nearest = (list: readonly Found[]): Found | undefined =>
  list.filter(({ name }) => name).sort((a, b) => b.rssi - a.rssi)[0];
