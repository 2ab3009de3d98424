import type { ServerRecord } from '../../../base/bus';
import { request } from '../../../net';

export const fetchSettings = () =>
  request<ServerRecord | undefined>({
    path: '/gl/users/users/getusersett',
    context: 'getusersett',
  });
