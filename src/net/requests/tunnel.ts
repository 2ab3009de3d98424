/**
 * Requests that travel through the main connection. Each function returns whether the frame went
 * out; when it did not, nothing is queued and `cb` is never called.
 */

import { type ReplyCallback, WS } from '../../base/services';
import { GetUrl } from '../../host/address';
import { AppConfig } from '../../host/config';
import type { Method } from '../http/send';

/** The servers that the tunnel leads to; the main API is the one that need not be named. */
export const HOSTS = {
  GL: undefined,
  CRM: ['crm', GetUrl(AppConfig.qemHost)],
} as const;
export type TunnelHost = (typeof HOSTS)[keyof typeof HOSTS] | string;

export const through =
  (method: Method) =>
  (hst: TunnelHost, url: string, body?: unknown, cb?: ReplyCallback, lId?: number): boolean =>
    WS?.sendJson(
      'exapireq',
      { hst, req: { url, method, jsonBody: JSON.stringify(body) } },
      cb,
      lId,
    ) ?? false;

const get = through('GET');

export const GetRequest = (hst: TunnelHost, url: string, cb?: ReplyCallback, lId?: number) =>
  get(hst, url, undefined, cb, lId);
export const PostRequest = through('POST');
export const PatchRequest = through('PATCH');
export const PutRequest = through('PUT');
export const DeleteRequest = through('DELETE');
