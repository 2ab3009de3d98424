import type { FallPreference, ParkingPreference } from '../types';

/**
 * What the application hands over for the phone's work in the background. None of that work exists
 * here, so it is held in memory only and never written down: it includes the session cookie.
 */
export const preferences = new Map<FallPreference | ParkingPreference, unknown>();
