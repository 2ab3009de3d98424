import { Outlet } from '../../base/Outlet';
import type { Values } from '../../store';

interface SetupNeeds {
  /** Fetches what the pages of an installation show; it always ends. */
  loadInstallation(vehicle: Values<'Bikes'>): Promise<unknown>;
}

/** What the first steps want of rooms that may be there or not. */
export const setupNeeds = new Outlet<SetupNeeds>();
