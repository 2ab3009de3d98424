import type { StackTable } from '../../ui/navigation';

/** Pages that name the day or the ride that they show, wherever they are opened. */
export const RIDE_PAGES = {
  RideLog: { titleEvent: 'ON_NAV_P_TAB_BAR' },
  OneDayRides: { titleEvent: 'ON_NAV_P_TAB_BAR' },
} satisfies StackTable;
