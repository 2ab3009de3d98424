import type { Values } from '../../store';

/** What the first steps want of rooms that may be there or not. */
export interface SetupNeeds {
  /** Fetches what the pages of an installation show; it always ends. */
  loadInstallation?(vehicle: Values<'Bikes'>): Promise<unknown>;
  /** Opens the camera and resolves with the text of a QR code, or with nothing. */
  scanCode?(): Promise<string | undefined>;
}

export const needs: SetupNeeds = {};

/** A room that can help puts itself in place: `helpSetup({ scanCode })`. */
export const helpSetup = (own: SetupNeeds): void => {
  Object.assign(needs, own);
};
