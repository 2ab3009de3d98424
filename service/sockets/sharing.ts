/*
 * Lets one socket follow several live shares at once. A subscription sends the last report and
 * then the later ones, while `world.watching` counts the followers of a token and the share's
 * owner is told the new figures. Following ends on request, with the share or with the socket, and
 * all three ways pass through `stop`. Rides of a share that is not live go to the viewers'
 * accounts instead.
 */
import type { FastifyInstance } from 'fastify';
import type { Share } from '../data/records';
import { record, text } from '../kit/fields';
import { figuresOf } from '../phoneRides';
import { seenBy, viewersOf } from '../shares';
import type { World } from '../world';
import { converse } from './frame';

/** Follows shares by their tokens. Whoever has a token may look: there is no session here. */
export const sharingSocket = (world: World) => (door: FastifyInstance) =>
  door.get('/wssSharing', { websocket: true }, (socket) => {
    // From a token to the function that ends its following; while a token is in here, this socket
    // is counted for it in `world.watching`.
    const followed = new Map<string, () => void>();
    const tell = (a: string, d: unknown) => socket.send(JSON.stringify({ a, d }));

    const count = (tkn: string, change: number) => {
      world.watching.set(tkn, (world.watching.get(tkn) ?? 0) + change);
      const owner = world.accounts.get(world.shareOf(tkn)?.uid ?? 0);
      if (owner) world.tell(owner, 'liveViewCount', viewersOf(world, owner));
    };
    const stop = (tkn: string) => {
      // The entry is checked before it is deleted, so stopping twice, or stopping what was never
      // followed, lowers no count.
      if (followed.has(tkn)) count(tkn, -1);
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
      // A repeated subscription first ends the former one: the count goes down by one and up
      // again, and reports do not arrive twice.
      stop(tkn);
      const report = world.fleet.lastSeen(share.vid);
      if (report) tell('sharedLastSeen', report);
      // The share is looked up anew at each report, so one that has run out in the meantime ends
      // the following instead of passing the report on.
      const stopFollowing = world.fleet.follow(share.vid, (next) =>
        world.shareOf(tkn) ? tell('rtEvent', next) : end(share),
      );
      followed.set(tkn, stopFollowing);
      count(tkn, 1);
    };
    /** The figures of each shared ride go to the viewers' phones, which hand them on. */
    const tellRides = (share: Share) => {
      const rides = Array.isArray(share.rid) ? share.rid : [];
      const viewers = [...world.accounts.values()].filter((account) =>
        seenBy(account).some(({ tkn }) => tkn === share.tkn),
      );
      for (const idx of rides) {
        const ride = world.phoneRides.find(idx);
        const figures = ride && figuresOf(ride);
        // One without a way is told, too: the viewer counts them.
        const told = { idx, vid: share.vid, ec: 0, ...figures, shared: true };
        for (const account of viewers) world.tellHosts(account, 'statd', told);
      }
      tell('ridesFetchDone', {});
    };
    const actions: Record<string, (tkn: string) => void> = {
      timelineSharingSubscribe: start,
      timelineSharingUnSubscribe: stop,
      timelineSharingUnsubscribe: stop,
      // The live location of a phone counts as a ride.
      subscribe(tkn) {
        const share = world.shareOf(tkn);
        if (!share) tell('rideNotFound', 'This ride is no longer shared.');
        else if (share.liveSharing) start(tkn);
        else tellRides(share);
      },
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
      for (const tkn of [...followed.keys()]) stop(tkn);
    });
  });
