import { request } from '../../../net';

/** Whatever they say of the session: whoever has none can leave, too. */
export async function areServersThere(road: 'plain' | 'tunnel'): Promise<boolean> {
  const { outcome, status } = await request({
    role: 'qemHost',
    path: '/crm/users/isloggedin',
    road,
    loader: true,
    context: 'before signing out',
  });
  return outcome === 'unreadable' || (outcome === 'answer' && status < 500);
}
