import { type FallPreference, NativeBL, type ParkingPreference, platform } from '../host';

/** Keeps a value for the phone's own work on falls and alerts; nothing to keep changes nothing. */
export function saveIntoFallPref(key: FallPreference, value: unknown): void {
  if (!value) return;
  const text = typeof value === 'object' ? JSON.stringify(value) : String(value);
  NativeBL.initFallPrefs(key, platform.isAndroid ? text : value);
}

/** Keeps a value for the phone's own work on safe parking. */
export const saveSPUrls = (key: ParkingPreference, value: string): void =>
  NativeBL.initSPPrefs(key, value);
