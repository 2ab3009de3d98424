/*
 * Finds accounts by mobile number or e-mail address and signs people in with a password or a code.
 * A phone first asks how a number may log in, which sends a code unless a password will do, and
 * then logs in. Signing up builds on the same helpers: addressOf gives the key under which codes
 * are sent and checked, and signIn begins the session and sets its cookie. These operations are
 * open, because the asker has no session yet.
 */
import type { FastifyReply } from 'fastify';
import type { Account } from '../accounts';
import { USED_UP } from '../codes';
import type { Feature } from '../kit/feature';
import { integer, optional, text } from '../kit/fields';
import { openOperation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import { SESSION_COOKIE } from '../sessions';
import type { World } from '../world';

/**
 * In seconds, the unit of a cookie's maxAge: 2,592,000.
 */
const THIRTY_DAYS = 30 * 86_400;

/** What a person is known by: a mobile number with its calling code, or an e-mail address. */
export interface Identity {
  cmob?: string;
  eml?: string;
}

export const addressOf = ({ cmob, eml }: Identity): string =>
  eml?.toLowerCase() ?? cmob ?? refuse('Please give a mobile number or an email address.');

/**
 * One string is compared with both the number and the e-mail address. The stored address is not
 * lowered here, so whatever writes eml has to store it in lower case, or the account can't be
 * found by it. With two matches the first in the map wins.
 */
export function findAccount(world: World, identity: Identity): Account | undefined {
  const address = addressOf(identity);
  for (const account of world.accounts.values()) {
    const [{ cmob, eml }] = account.household.userDetails;
    if (address === cmob || address === eml) return account;
  }
  return undefined;
}

const accountBy = (world: World, identity: Identity): Account =>
  findAccount(world, identity) ?? refuse('We don’t know this account. Please sign up first.', 404);

/** Sends a code, unless this person has had too many. */
export function sendCode(world: World, identity: Identity) {
  // Returns the trouble, if there is one, instead of refusing, because callers differ: some hand
  // it on as their answer, others refuse with 429.
  const isUsedUp = findAccount(world, identity)?.standing === 'codes used up';
  return isUsedUp ? USED_UP : world.codes.send(addressOf(identity));
}

/** Begins a session and answers with the user's own record. */
export function signIn(world: World, account: Account, reply: FastifyReply) {
  // Readable by scripts, unlike on the real servers: in a browser the application hands it on.
  reply.setCookie(SESSION_COOKIE, world.sessions.begin(account), {
    path: '/',
    sameSite: 'lax',
    maxAge: THIRTY_DAYS,
  });
  return account.household.userDetails[0];
}

const identity = { cmob: optional(text), eml: optional(text) };

export const signin: Feature = {
  operations: [
    openOperation({
      method: 'POST',
      path: '/crm/users/users/verifwithmob',
      body: { cmob: text, isd: text, iso: text, ctrid: integer, ctrName: text },
      answer({ world, body }) {
        const account = findAccount(world, body);
        if (!account) return undefined;
        const { standing, pwd } = account;
        const [{ fn, mbv }] = account.household.userDetails;
        // Taken before the standing can change, so that the application can offer to restore a
        // deleted account. The standing itself is cleared at login.
        const isRestorable = standing === 'restorable';
        if (standing === 'codes used up') return { limitexhaust: true };
        // Somebody with a password and a verified number is asked for the password, so no code is
        // sent. The order matters: below this line each request sends one.
        if (pwd && mbv) return { pwd: true, mbv, fn, isRestorable };
        const trouble = sendCode(world, body);
        if (trouble) return trouble;
        // The code has been sent by now, even when the answer is that the person has to wait.
        return standing === 'has to wait' ? { otpwait: true } : { pwd: !!pwd, mbv, fn };
      },
    }),
    openOperation({
      method: 'GET',
      path: '/crm/users/users/sendotpwithoutlogin',
      query: identity,
      answer({ world, query }) {
        // Called for its refusal: an unknown person gets 404 here, before a code is sent.
        accountBy(world, query);
        const trouble = sendCode(world, query);
        return trouble ? refuse(trouble.msg, 429) : 'Your OTP is on its way.';
      },
    }),
    openOperation({
      method: 'POST',
      path: '/crm/users/users/resendotp',
      body: { ...identity, isd: optional(text), p: optional(integer) },
      answer({ world, body }) {
        const trouble = sendCode(world, body);
        return trouble ? refuse(trouble, 429) : 'Your OTP is on its way.';
      },
    }),
    openOperation({
      method: 'POST',
      path: '/crm/users/login/',
      body: { ...identity, pwd: text, alang: optional(integer), otp: optional(text) },
      answer({ world, body, reply }) {
        const account = accountBy(world, body);
        if (account.standing === 'limit reached') {
          refuse(
            {
              text: 'This account is in use on too many phones. Message us, and we’ll free one.',
              link: 'https://wa.me/915555500000',
            },
            403,
          );
        }
        // A code, when given, decides alone and pwd is not looked at. Without a code, an account
        // that has no password is refused whatever was typed, so it can be entered by code only.
        if (body.otp !== undefined) {
          const trouble = world.codes.check(addressOf(body), body.otp);
          if (trouble) refuse(trouble.msg, 401);
        } else if (!account.pwd || account.pwd !== body.pwd) {
          refuse('This password is wrong.', 401);
        }
        // Logging in is what restores a deleted account. This comes after the checks, so a wrong
        // password or code leaves it deleted.
        if (account.standing === 'restorable') account.standing = undefined;
        account.alang = body.alang;
        const [settings] = account.household.userSett;
        if (settings && body.alang) settings.alang = body.alang;
        return signIn(world, account, reply);
      },
    }),
    openOperation({
      method: 'POST',
      path: '/crm/users/users/forgotmobpassword',
      body: { ...identity, isd: optional(text), iso: optional(text) },
      answer({ world, body }) {
        const account = accountBy(world, body);
        const [{ eml }] = account.household.userDetails;
        // Has to come before the password is replaced; otherwise somebody without an address would
        // lose the old password and never learn the new one.
        if (!eml) return refuse('This account has no email address. Please log in with a code.');
        account.pwd = `tarvo-${world.newId()}`;
        world.message(eml, `Your new Tarvo password is ${account.pwd}. Please change it soon.`);
        return 'Your new password is on its way.';
      },
    }),
  ],
};
