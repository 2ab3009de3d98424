/*
 * Serves what users settle about their account: languages, notifications of a tracker, a note of
 * their last backup, and the places where they are signed in. The operations that save something
 * check the request against the account's own household first, then write into the account in
 * memory. Changes to settings and notifications end with world.changed. Listing sessions and
 * ending one both go through sessionsOf, so a session that can be ended is one that the list would
 * show.
 */
import { LANGUAGES } from '../../src/store/labels/define';
import type { Account } from '../accounts';
import type { Feature } from '../kit/feature';
import { flag, integer, listOf, number, optional, record, text } from '../kit/fields';
import { operation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import type { World } from '../world';

/**
 * The highest lang that is accepted. The check below takes 1 and 2, and refuses 0 and 3.
 */
const CALL_LANGUAGES = 2;

/** Where the account is signed in. */
function sessionsOf(world: World, account: Account) {
  const { app, web } = account.sessions;
  // Connected phones are reported with the present time before placesOf is read, so the list is
  // built after this news and not before it.
  for (const phone of account.phones) world.sessions.see(phone, world.now());
  return { app: [...app, ...world.sessions.placesOf(account)], web };
}

/** What users set for themselves and their phones. */
export const shell: Feature = {
  operations: [
    operation({
      method: 'PATCH',
      path: '/gl/users/devices/updateusersettings',
      body: { alang: optional(integer), lang: optional(integer) },
      answer({ world, account, body }) {
        const [settings] = account.household.userSett;
        if (!settings) return refuse('You have no settings yet.', 404);
        // The defaults serve the check alone, so that a request may name just one language. What
        // gets stored is body, without them.
        const { alang = 1, lang = 1 } = body;
        if (!Object.hasOwn(LANGUAGES, alang) || lang < 1 || lang > CALL_LANGUAGES) {
          refuse('We don’t speak this language yet.');
        }
        Object.assign(settings, body);
        world.changed(account);
        return 'Your language is saved.';
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/notifications/setnotificationssettings',
      body: { did: integer },
      answer({ world, account, body, request }) {
        const vehicle = account.household.bikes.find(({ did }) => did === body.did);
        const kinds = vehicle?.dev?.ns as { idx: number; opt: { idx: number; val: boolean }[] }[];
        if (!kinds) return refuse('This tracker is not one of yours.', 403);
        // Apart from did, the members of the body are named by notification, so they can't be
        // listed as fields and are read from the raw request. From { did: 3001, 2: { 1: false } }
        // the entry '2' is left, and Number turns it into the idx to look for.
        const { did, ...changes } = request.body as Record<string, Record<string, unknown>>;
        for (const [id, channels] of Object.entries(changes)) {
          const kind = kinds.find(({ idx }) => idx === Number(id));
          if (!kind) return refuse('This tracker has no such notification.');
          for (const channel of kind.opt) {
            // The loop follows the tracker's channels and not the request's, so a channel left out
            // is refused, while one that the tracker doesn't have is ignored.
            const isOn = channels[channel.idx];
            if (typeof isOn !== 'boolean') return refuse('Every channel has to be on or off.');
            channel.val = isOn;
          }
        }
        world.changed(account);
        return 'Your choice is saved.';
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/backup/insertbackupdtls',
      body: { uid: integer, ts: number, devInfo: text, vehDtls: listOf(record({ vid: integer })) },
      answer({ world, account, body }) {
        if (body.uid !== account.idx) refuse('This backup is not yours.', 403);
        // world.now() is in milliseconds and ts in seconds. A phone's clock may run up to a minute
        // ahead; a time sent in milliseconds is about a thousand times too large and is refused
        // here.
        if (body.ts > world.now() / 1000 + 60) refuse('The time of a backup is in seconds.');
        // The result is not used: the call is there to look each vehicle up for this account
        // before the backup is kept.
        for (const { vid } of body.vehDtls) world.vehicleOf(account, vid);
        account.backup = body;
        return 'We have noted your backup.';
      },
    }),

    operation({
      method: 'GET',
      path: '/crm/users/users/getallusersessions',
      answer: ({ world, account }) => sessionsOf(world, account),
    }),
    operation({
      method: 'POST',
      path: '/crm/users/users/deleteusersession',
      body: { uuid: text, web: optional(flag) },
      answer({ world, account, body }) {
        const kind = body.web ? 'web' : 'app';
        const isMeant = (uuid: string) => uuid === body.uuid;
        const isThere = sessionsOf(world, account)[kind].some(({ uuid }) => isMeant(uuid));
        if (!isThere) refuse('You are logged out there already.', 404);
        const { sessions } = account;
        // App sessions come from two sources, the account's own list and world.sessions, so the
        // uuid has to be taken out of both. Otherwise the place would turn up in the list again.
        sessions[kind] = sessions[kind].filter(({ uuid }) => !isMeant(uuid));
        world.sessions.endAt(account, isMeant);
        return 'You are logged out there.';
      },
    }),
  ],
};
