import type { FastifyInstance } from 'fastify';
import type { Share } from '../data/records';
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
    const end = ({ tkn, vid, rid }: Share) => {
      if (!followed.has(tkn)) return;
      stop(tkn);
      tell('sharingStopped', { vid, rid });
    };
    const start = (tkn: string) => {
      const share = world.shareOf(tkn);
      if (!share?.liveSharing) {
        return tell('invalidToken', 'This share has ended or never existed.');
      }
      stop(tkn);
      const report = world.fleet.lastSeen(share.vid);
      if (report) tell('sharedLastSeen', report);
      const stopFollowing = world.fleet.follow(share.vid, (next) =>
        world.shareOf(tkn) ? tell('rtEvent', next) : end(share),
      );
      followed.set(tkn, stopFollowing);
    };
    const actions: Record<string, (tkn: string) => void> = {
      timelineSharingSubscribe: start,
      timelineSharingUnSubscribe: stop,
      timelineSharingUnsubscribe: stop,
      // Rides are shared like the live location of a phone, which counts as one of them.
      subscribe: (tkn) =>
        world.shareOf(tkn) ? start(tkn) : tell('rideNotFound', 'This ride is no longer shared.'),
    };

    converse(socket, world, ({ a, d }) => {
      const action = Object.hasOwn(actions, String(a)) ? actions[String(a)] : undefined;
      const data = record({ tkn: text }).read(d);
      if (action && data) action(data.tkn);
      else world.complain(`"${a}" is unknown to the sharing socket, or comes without a token`);
    });
    world.viewers.add(end);
    socket.on('close', () => {
      world.viewers.delete(end);
      for (const stopFollowing of followed.values()) stopFollowing();
    });
  });
