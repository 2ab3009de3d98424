import { WS } from '../../base/services';
import { showToast } from '../../host';
import { getLoaderInstance } from '../../net';
import { getLabel } from '../../store';

/**
 * Tells the server something about a share. Its answer comes as an event, until which the user
 * waits, unless it is a silent one. False when there is no connection.
 */
export function tellServer(action: string, data: object, isSilent = false): boolean {
  const isSent = WS.sendJson(action, data);
  if (!isSilent) {
    if (isSent) getLoaderInstance().showLoader();
    else showToast(getLabel('UNABLE_TO_CONNECT'), true);
  }
  return isSent;
}
