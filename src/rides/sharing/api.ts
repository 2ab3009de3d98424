import type { ServerRecord } from '../../base/bus';
import { request } from '../../net';

/** The share, a text for the user, or a record with a `code` when the link leads nowhere. */
export const fetchShare = (tkn: string, loader = true) =>
  request<ServerRecord | string>({
    path: '/gl/users/timeline/getShareTlInfoByToken/',
    query: { tkn },
    loader,
    context: 'share by token',
  });
