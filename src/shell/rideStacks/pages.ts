import type { StackTable } from '../../ui/navigation';

/** Pages that name the day or the ride that they show, wherever they are opened. */
export const RIDE_PAGES = {
  RideLog: { text: '' },
  OneDayRides: { text: '' },
} satisfies StackTable;
