import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';

/** It outlives the tabs, which come anew with another vehicle. */
let reported: string | undefined;

/** Tells which page the open tab shows, once for each time that it is another one. */
export function reportFocus(page: string | undefined): void {
  if (!page || page === reported) return;
  reported = page;
  EE.emitEvent(EVENT_TYPES.ON_NAV_P_TAB_BAR, page);
}
