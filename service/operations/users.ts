/*
 * Lets users look after their own account: profile, e-mail address, password, logging out and
 * deleting. A new address counts as unverified until the link mailed to it is opened;
 * world.mailLinks connects the two steps by a random token. Opening the link needs no session, as
 * it may happen on another device. Changes are written into the account in memory, and those to
 * the profile are announced with world.changed.
 */
import { randomUUID } from 'node:crypto';
import type { Account } from '../accounts';
import type { Feature } from '../kit/feature';
import { digits, flag, integer, optional, text } from '../kit/fields';
import { openOperation, operation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import { SESSION_COOKIE } from '../sessions';
import type { World } from '../world';

/** What users may change of themselves; null takes a value away. */
const PROFILE = {
  eml: optional(text),
  fn: optional(text),
  mn: optional(text),
  ln: optional(text),
  dob: optional(integer),
  add: optional(text),
  ctrid: optional(integer),
  ctrName: optional(text),
  sid: optional(integer),
  sName: optional(text),
  cid: optional(integer),
  cName: optional(text),
  blod: optional(integer),
};

function sendLink(world: World, account: Account, hostname: string) {
  const { eml } = account.household.userDetails[0];
  if (!eml) return refuse('There is no email address to verify.');
  const token = randomUUID();
  // The address is kept beside the account, so that a link can be told to be outdated once the
  // user has moved on to another address.
  world.mailLinks.set(token, { account, eml });
  const link = `http://${hostname}:${world.filesPort}/mail/${token}`;
  world.message(eml, `Is this address yours? Please open ${link}`);
  return `We have written to ${eml}.`;
}

function setEmail(world: World, account: Account, given: string, hostname: string) {
  const eml = given.toLowerCase();
  // The account itself is left out, so saving one's present address again is not taken for a
  // conflict.
  const others = [...world.accounts.values()].filter((other) => other !== account);
  if (!/^\S+@\S+\.\S+$/.test(eml)) refuse('This is no email address.');
  if (others.some(({ household }) => household.userDetails[0].eml === eml)) {
    refuse('Somebody else already uses this email address.', 409);
  }
  // Written before the link is sent, because sendLink takes the address from the account.
  Object.assign(account.household.userDetails[0], { eml, emv: false });
  sendLink(world, account, hostname);
}

export const users: Feature = {
  operations: [
    operation({
      method: 'GET',
      path: '/crm/users/isloggedin',
      // The answer is the same for everybody who gets this far. Without a valid session the
      // request ends in a 401 before it, and that is what tells a phone it was logged out.
      answer: () => true,
    }),
    operation({
      method: 'POST',
      path: '/crm/users/logout',
      body: { uuid: text },
      answer({ world, request, reply }) {
        // The cookie decides which session ends. Without one an empty string is passed.
        world.sessions.end(request.cookies[SESSION_COOKIE] ?? '');
        // The path has to be the one the cookie was set with, or the browser would keep it.
        reply.clearCookie(SESSION_COOKIE, { path: '/' });
        return 'You are logged out.';
      },
    }),

    operation({
      method: 'PATCH',
      path: '/crm/users/userprofile/updateuser',
      body: PROFILE,
      answer({ world, account, body: { eml, ...changes }, request }) {
        const [user] = account.household.userDetails;
        // Comes before the other changes are written, so an address that is refused leaves the
        // rest of the profile as it was.
        if (eml !== undefined) setEmail(world, account, eml, request.hostname);
        const given = Object.entries(request.body as Record<string, unknown>);
        // Nulls are taken from the raw request, as the fields are declared as text or numbers and
        // not as null. From { fn: 'Asha', mn: null } comes a changed fn and a cleared mn.
        const cleared = given.filter(([name, value]) => value === null && name in PROFILE);
        // Later arguments win, so a cleared value overrides whatever changes holds under that
        // name.
        Object.assign(user, changes, Object.fromEntries(cleared), { uts: world.now() });
        world.changed(account);
        return user;
      },
    }),
    operation({
      method: 'POST',
      path: '/crm/users/users/resendverificationmail',
      body: { eml: text },
      answer({ world, account, body, request }) {
        const [{ eml }] = account.household.userDetails;
        if (body.eml !== eml) refuse('This is not your email address.', 403);
        return sendLink(world, account, request.hostname);
      },
    }),
    openOperation({
      method: 'GET',
      path: '/mail/:token',
      answer({ world, request, reply }) {
        const { token } = request.params as { token: string };
        const { account, eml } = world.mailLinks.get(token) ?? refuse('This link is too old.', 404);
        const [user] = account.household.userDetails;
        // Somebody may change their address after the mail was sent. The old link must not verify
        // the new address.
        if (user.eml !== eml) refuse('You have another email address now.', 410);
        user.emv = true;
        world.changed(account);
        // Tells the account's phones, since the link is opened outside the application and they
        // would not learn of it otherwise.
        world.tell(account, 'emv_done', { eml });
        return reply.type('text/plain; charset=utf-8').send('Thank you! Your address is verified.');
      },
    }),

    operation({
      method: 'PATCH',
      path: '/crm/users/userprofile/changepassword',
      body: { logoutAll: flag, uuid: text, pwd: text, nwpd: text },
      answer({ world, account, body }) {
        if (account.pwd !== body.pwd) refuse('Your present password is another one.', 403);
        if (body.nwpd.length < 6) refuse('A password has six characters or more.');
        account.pwd = body.nwpd;
        // Spares the session whose uuid the request names, so the phone that changed the password
        // stays logged in.
        if (body.logoutAll) world.sessions.endAt(account, (uuid) => uuid !== body.uuid);
        return 'Your password is changed.';
      },
    }),
    operation({
      method: 'POST',
      path: '/crm/users/users/deleteUserProfile',
      body: { deleteRsn: text },
      answer({ world, account }) {
        // The account and its data stay where they are. This mark is what verifwithmob reports as
        // isRestorable, and the next login takes it away.
        account.standing = 'restorable';
        // The answer goes first.
        setTimeout(() => world.sessions.endAt(account, () => true), 100);
        return 'Your account is deleted. You can restore it for 30 days by logging in.';
      },
    }),
    operation({
      method: 'GET',
      path: '/crm/subscription/subscription/getSubsByIdx',
      query: { uid: digits },
      answer({ account, query }) {
        if (query.uid !== account.idx) refuse('These data plans are not yours.', 403);
        return account.household.glSubs;
      },
    }),
  ],
};
