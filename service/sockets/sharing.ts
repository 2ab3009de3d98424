import type { FastifyInstance } from 'fastify';
import { record, text } from '../kit/fields';
import type { World } from '../world';
import { converse } from './frame';

/** Follows shares by their tokens. Whoever has a token may look: there is no session here. */
export const sharingSocket = (world: World) => (door: FastifyInstance) =>
  door.get('/wssSharing', { websocket: true }, (socket) => {
    const followed = new Map<string, () => void>();
    const tell = (a: string, d: unknown) => socket.send(JSON.stringify({ a, d }));

    const stop = (tkn: string) => {
      followed.get(tkn)?.();
      followed.delete(tkn);
    };
    const start = (tkn: string) => {
      const vid = world.sharedVehicle(tkn);
      if (!vid) return tell('invalidToken', 'This share has ended or never existed.');
      stop(tkn);
      const report = world.fleet.reportOf(vid);
      if (report) tell('sharedLastSeen', report);
      followed.set(
        tkn,
        world.fleet.follow(vid, (next) => tell('rtEvent', next)),
      );
    };
    const actions: Record<string, (tkn: string) => void> = {
      timelineSharingSubscribe: start,
      timelineSharingUnSubscribe: stop,
      timelineSharingUnsubscribe: stop,
      subscribe: () => tell('rideNotFound', 'This ride is no longer shared.'),
    };

    converse(socket, world, ({ a, d }) => {
      const action = Object.hasOwn(actions, String(a)) ? actions[String(a)] : undefined;
      const data = record({ tkn: text }).read(d);
      if (action && data) action(data.tkn);
      else world.complain(`"${a}" is unknown to the sharing socket, or comes without a token`);
    });
    socket.on('close', () => {
      for (const end of followed.values()) end();
    });
  });
