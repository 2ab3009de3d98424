import { CL } from '../../base/services';
import { linkOf, sendLink } from '../../rides';
import { getLabel } from '../../store';

/** Sends the link of a live share; the position of a phone has a page of its own. */
export function shareLiveUrl({ tkn }: { tkn: string }, path?: string): Promise<void> {
  CL.logCustom(CL.analyticsEvents.button_click.link_shre_dashbrd);
  return sendLink(getLabel('SEE_MY_LOCATION'), linkOf(tkn, path));
}
