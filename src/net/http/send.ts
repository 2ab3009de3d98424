import { EVENT_TYPES } from '../../base/bus';
import { EE, type Reply } from '../../base/services';
import { wayTo } from '../../host';
import { NetInfo } from '../connectivity';
import { commonHeaders } from './headers';
import { OWN_LIMIT } from './ownLimit';

export type Method = 'GET' | 'POST' | 'PATCH' | 'PUT' | 'DELETE';

/** Something before the servers has answered in their place. */
export const BAD_GATEWAY = 502;

/**
 * Sends one plain request with the cookies that the platform holds for the host. The reply comes
 * when the request has ended, with status 0 when there was no answer.
 */
export function send(
  method: Method,
  url: string,
  body: string | FormData | undefined,
  onReply: (reply: Reply) => void,
  onProgress?: () => void,
): () => void {
  const request = new XMLHttpRequest();
  request.onreadystatechange = () => {
    const { readyState, status } = request;
    if (readyState === XMLHttpRequest.DONE) {
      onReply(request);
      if (status === 0 || status === BAD_GATEWAY) NetInfo.instance.reportTrouble('api');
    } else if (readyState > XMLHttpRequest.OPENED) {
      EE.emitEvent(EVENT_TYPES.NETWORK_STATE, true, 'api', null);
    }
  };
  request.open(method, wayTo(url));
  request.withCredentials = true;
  for (const [name, value] of Object.entries(commonHeaders)) request.setRequestHeader(name, value);
  // For a form the platform names the type, together with the boundary that it has chosen.
  if (typeof body === 'string') request.setRequestHeader('Content-type', 'application/json');
  else if (body) request.timeout = OWN_LIMIT;
  if (onProgress) request.onprogress = onProgress;
  if (onProgress && body) request.upload.onprogress = onProgress;
  request.send(body);
  return () => request.abort();
}
