import { Outlet } from '../base/Outlet';

interface ShopNeeds {
  /** Says how long the SIM card of a tracker has been off, before the user leaves the page. */
  showSimDeactivatedPopup(days: number, isBlocked: boolean): void;
}

/** What the pages of the shop want of others that may be there or not. */
export const shopNeeds = new Outlet<ShopNeeds>();
