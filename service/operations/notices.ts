/*
 * Answers a phone's background requests: a connection probe, cancelling an alert call, fetching
 * notifications, marking how far they were received, and telling emergency contacts of a possible
 * fall. Where a vehicle is named, it is looked up through the account first, and the work goes on
 * with what that gives. The received mark lives on the account itself, while calls, notifications
 * and messages go through the world.
 */
import type { Feature } from '../kit/feature';
import { digits, integer, number, optional } from '../kit/fields';
import { openOperation, operation } from '../kit/operation';
import { refuse } from '../kit/refusal';

/** What the phone's own services ask for, beside the application. */
export const notices: Feature = {
  operations: [
    /** With this a phone finds out whether it is connected at all. */
    openOperation({ method: 'GET', path: '/', answer: () => 'Here we are.' }),
    operation({
      method: 'POST',
      path: '/gl/users/timeline/cancelnotif',
      body: { vid: integer, ts: integer, t: integer },
      answer({ world, account, body }) {
        world.vehicleOf(account, body.vid);
        world.guards.cancelCall(body.vid, body.ts);
        return 'We won’t call you about this alert.';
      },
    }),
    operation({
      method: 'GET',
      path: '/gl/users/timeline/notifications',
      query: { vid: digits, since: digits },
      answer: ({ world, account, query: { vid, since } }) =>
        world.notifications.of(world.vehicleOf(account, vid), since),
    }),
    operation({
      method: 'POST',
      path: '/gl/users/timeline/setlatestreceivedwts',
      body: { wts: integer },
      answer({ account, body }) {
        // The mark only moves forward, so a late or repeated request cannot lower it: with 500
        // kept and 300 sent it stays 500, and the answer says 500.
        account.noticedUntil = Math.max(account.noticedUntil, body.wts);
        return { wts: account.noticedUntil };
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/notifications/initiateaofallalert',
      body: { vid: integer, lat: optional(number), lng: optional(number) },
      answer({ world, account, body }) {
        const { idx } = world.vehicleOf(account, body.vid);
        // Contacts belong to one vehicle, so those of the account's other vehicles are not told.
        const contacts = account.household.eCont.filter(({ vid }) => vid === idx);
        if (!contacts.length) refuse('There is nobody to tell: no emergency contact is set.');
        const [{ fn }] = account.household.userDetails;
        // A place needs both coordinates; with one missing the message goes out without it.
        const place = body.lat && body.lng ? ` near ${body.lat}, ${body.lng}` : '';
        for (const { cmob } of contacts) {
          world.message(cmob, `${fn} may have had a fall${place}. Please call and check.`);
        }
        return { told: contacts.length };
      },
    }),
  ],
};
