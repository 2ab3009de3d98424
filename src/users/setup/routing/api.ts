import type { ServerRecord } from '../../../app/bus';
import { request } from '../../../net';

export const fetchSettings = () =>
  request<ServerRecord | undefined>({
    path: '/gl/users/users/getusersett',
    context: 'getusersett',
  });
