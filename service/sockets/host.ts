/*
 * Opens one of two listening sockets: a known session cookie brings the connection into its
 * account's sets, closing takes it out, and the frames it sends lead to nothing but a complaint.
 */
import type { FastifyInstance } from 'fastify';
import { NO_SESSION } from '../sessions';
import type { World } from '../world';
import { converse } from './frame';

/** The connections that the phone's own services keep, to be told of what concerns them. */
export const hostSocket = (world: World, path: '/wssNotif' | '/wss') => (door: FastifyInstance) =>
  door.get<{ Querystring: { cookie?: string } }>(path, { websocket: true }, (socket, { query }) => {
    const account = world.sessions.accountOf(query.cookie);
    if (!account) return socket.close(NO_SESSION);
    // `/wssNotif` joins `hosts` and `listeners`, `/wss` joins `hosts` alone. The close handler
    // walks the same array, so a socket leaves just the sets it joined.
    const roles = [account.hosts, ...(path === '/wssNotif' ? [account.listeners] : [])];
    for (const role of roles) role.add(socket);
    const missed = path === '/wssNotif' ? world.notifications.missedBy(account) : [];
    if (missed.length) world.notifications.tell(account, missed);
    socket.on('close', () => {
      for (const role of roles) role.delete(socket);
    });
    converse(socket, world, ({ a }) => world.complain(`Host sockets only listen, but said "${a}"`));
  });
