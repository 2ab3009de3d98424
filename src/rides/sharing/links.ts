import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { GetUrl } from '../../host/address';
import { AppConfig } from '../../host/config';
import { getLabel } from '../../store';
import { isAppOnly } from '../../store/selected';
import { note } from './dialogs';

const TOKEN = '?tkn=';
const { communityHost, sharedRidePath, aoSharedRidePath } = AppConfig;

/** The link under which others see what is shared; the rides of a phone have a page of their own. */
export const linkOf = (tkn: string, path: string = sharedRidePath): string =>
  `${GetUrl(communityHost, path)}/${TOKEN}${encodeURIComponent(tkn)}`;

/** The part of a text behind the last of some others in it; all of it when there is none. */
const behind = (text: string, mark: string) => text.slice(text.lastIndexOf(mark) + mark.length);

/** The token that the link of a share carries; no text at all when it is no such link. */
function tokenOf(url: string): string | undefined {
  const path = url.includes(communityHost) ? behind(url, communityHost) : url;
  if (!path.includes(sharedRidePath) && !path.includes(aoSharedRidePath)) return undefined;
  const [token = ''] = url.includes(TOKEN) ? behind(url, TOKEN).split(/[&#]/) : [];
  try {
    return decodeURIComponent(token);
  } catch {
    return token;
  }
}

/** How soon it is looked again whether the main page has come, in ms. */
const PAUSE = 200;

/**
 * Has a share looked up by a page that does so: one that is open already, else a new one, as soon as the
 * main page is there to lead to it. Somebody whose phone records the rides has one for live locations only.
 */
export function leadToShare(tkn: string, isWanted: () => boolean): void {
  if (!isWanted()) return;
  if (!EE.isHeard(EVENT_TYPES.NAVIGATE_IN_APP_STACK)) {
    setTimeout(leadToShare, PAUSE, tkn, isWanted);
    return;
  }
  const params = { tkn, showPopup: true };
  if (EE.isHeard(EVENT_TYPES.SHARE_TOKEN)) EE.emitEvent(EVENT_TYPES.SHARE_TOKEN, params);
  else if (isAppOnly()) {
    EE.emitEvent(EVENT_TYPES.NAVIGATE_IN_APP_STACK, 'SharedFree', null, params);
  } else EE.emitEvent(EVENT_TYPES.NAVIGATE_IN_APP_STACK, 'ShareTab', 'SharedWithMe', params);
}

/** Follows the link of a share that was opened on the phone. */
export function followShareLink(url: string, isWanted: () => boolean): void {
  const tkn = url && tokenOf(url);
  if (tkn === undefined || !url) return;
  if (!url.includes(TOKEN)) note(getLabel('INCORRECT_LINK_MSG'));
  else if (tkn) leadToShare(tkn, isWanted);
}
