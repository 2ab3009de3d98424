/*
 * Serves a phone's connection from its opening to its close. The session cookie picks the account,
 * the `Phone` made for the socket joins that account's `phones`, and `converse` hands its frames
 * to `receive`. There a frame goes either into the tunnel or to the action named in `a`, whose
 * data is read before the action runs.
 */
import type { FastifyInstance } from 'fastify';
import type { Account } from '../accounts';
import type { Action } from '../kit/action';
import { Phone } from '../phones';
import { NO_SESSION } from '../sessions';
import type { World } from '../world';
import { converse, type Frame, isSpoilt } from './frame';
import type { Tunnel } from './tunnel';

interface Query {
  cookie?: string;
  uuid?: string;
  reqsrc?: string;
  brand?: string;
  mod?: string;
  osver?: string;
}

/** The one authenticated connection of each phone: live events, actions and tunnelled requests. */
export const mainSocket =
  (world: World, actions: Readonly<Record<string, Action>>, tunnel: Tunnel) =>
  (door: FastifyInstance) => {
    async function receive(frame: Frame, account: Account, phone: Phone) {
      if (frame.a === 'exapireq') return tunnel(frame, phone);
      const name = String(frame.a);
      // With own keys alone, a name such as `toString` counts as unknown instead of finding what
      // objects inherit.
      const action = Object.hasOwn(actions, name) ? actions[name] : undefined;
      if (!action) return world.complain(`The action "${name}" is unknown`);
      if (await isSpoilt(name, phone.socket, world)) return;
      const data = action.data?.read(frame.d);
      // An action without a `data` reader runs with `undefined`; where there is a reader,
      // `undefined` means that it refused the data.
      if (action.data && data === undefined) {
        return world.complain(`The data of "${name}" has to be ${action.data.is}`);
      }
      action.receive({ world, account, phone, data });
    }

    door.get<{ Querystring: Query }>('/wss', { websocket: true }, (socket, { query, hostname }) => {
      const account = world.sessions.accountOf(query.cookie);
      if (!account) {
        socket.send('{"a":"kick"}');
        return socket.close(NO_SESSION);
      }
      const { cookie = '', uuid = '', reqsrc: src, brand, mod, osver } = query;
      const phone = new Phone(socket, uuid, cookie, hostname, { src, brand, mod, osver });
      account.phones.add(phone);
      world.sessions.see(phone, world.now());
      socket.on('close', () => {
        world.sessions.see(phone, world.now());
        phone.unfollow();
        account.phones.delete(phone);
      });
      return converse(socket, world, (frame) => receive(frame, account, phone));
    });
  };
