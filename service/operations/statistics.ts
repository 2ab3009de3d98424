/*
 * Answers questions about past rides from the journal: settled days, distances, riding scores and
 * driving events. The operations first make sure that the vehicles or the user belong to the
 * account, and then read a span of time. Nothing is written here. Scores and events stay empty for
 * wireless trackers, going by the hwtyp that the request names.
 */
import { sum } from '../../src/base/lists';
import type { Feature } from '../kit/feature';
import { amount, digits, integer, listOf, optional } from '../kit/fields';
import { operation } from '../kit/operation';
import { refuse } from '../kit/refusal';

/** Trackers that report seldom can't tell how somebody rides. */
const WIRELESS = 2;

export const statistics: Feature = {
  operations: [
    operation({
      method: 'POST',
      path: '/gl/users/timeline/getstatsbytime',
      body: { vids: listOf(integer), from: integer, to: integer },
      // One is added to the end, so a request from 1000 to 2000 asks the journal for 1000 to 2001.
      // That way a day stamped exactly with the end is not cut off by an exclusive limit.
      answer: ({ world, account, body: { vids, from, to } }) => ({
        dailyRidesStats: vids.flatMap((vid) =>
          world.journal.settled(world.vehicleOf(account, vid).idx, from, to + 1),
        ),
      }),
    }),
    operation({
      method: 'POST',
      path: '/gl/users/timeline/getStatsByMdt',
      body: { vids: listOf(integer), mdt: integer },
      // Reads all settled days up to now and keeps those with a later mdt. The comparison is
      // strict, so a phone that sends the newest mdt it has doesn't get that day again.
      answer: ({ world, account, body: { vids, mdt } }) =>
        vids
          .flatMap((vid) =>
            world.journal.settled(world.vehicleOf(account, vid).idx, 0, world.now()),
          )
          .filter((day) => day.mdt > mdt),
    }),
    operation({
      method: 'GET',
      path: '/gl/users/users/getDistanceTravelled',
      query: { uid: digits, from: digits, to: digits },
      answer({ world, account, query: { uid, from, to } }) {
        if (uid !== account.idx) refuse('These rides are not yours.', 403);
        const days = account.household.bikes.flatMap(({ idx }) =>
          world.journal.daysOf(idx, from, to),
        );
        // Rounded once, after adding up: days of 1.4 and 1.4 make 3, whereas rounding each first
        // would make 2.
        return { [uid]: Math.round(sum(days, 'dst')) };
      },
    }),
    operation({
      method: 'GET',
      path: '/gl/users/timeline/getRidingScore',
      query: { vid: digits, hwtyp: digits, dst: amount, sdt: optional(digits) },
      answer({ world, account, query: { vid, hwtyp, sdt } }) {
        // Called for its check; the vehicle itself is not needed. It stands before the wireless
        // case so that this answer too depends on the check.
        world.vehicleOf(account, vid);
        if (hwtyp === WIRELESS) return {};
        const now = world.now();
        // With sdt the span is a single step starting there; without it, both ends are the present
        // moment.
        const days = world.journal.daysOf(vid, sdt ?? now, sdt === undefined ? now : sdt + 1);
        return Object.fromEntries(
          days.map(({ ts, rideScore, rideScoreCounts }) => [
            ts,
            { score: rideScore, counts: rideScoreCounts },
          ]),
        );
      },
    }),
    operation({
      method: 'GET',
      path: '/crm/timeline/timeline/getDrivingEvents',
      query: { vid: digits, hwtyp: digits, frTs: digits, toTs: digits },
      answer({ world, account, query: { vid, hwtyp, frTs, toTs } }) {
        world.vehicleOf(account, vid);
        if (hwtyp === WIRELESS) return [];
        return world.journal
          .daysOf(vid, frTs, toTs)
          .flatMap(({ events }) => events)
          .filter(({ ts }) => ts * 1000 >= frTs && ts * 1000 < toTs);
      },
    }),
  ],
};
