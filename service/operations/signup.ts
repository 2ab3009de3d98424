/*
 * Turns a mobile number into a full account in steps that depend on each other. A code is sent and
 * a bare account made, the code proves the number, and then the form is written into the account.
 * If the e-mail address belongs to another account, the form waits until a code sent to that
 * address is confirmed, and then goes into that account instead. Between the requests,
 * world.signUps remembers the proven numbers and the waiting forms.
 */
import type { FastifyReply } from 'fastify';
import { type Account, accountOf } from '../accounts';
import { calendarOf } from '../data/calendar';
import type { Feature } from '../kit/feature';
import { flag, integer, optional, text, type Values } from '../kit/fields';
import { openOperation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import type { World } from '../world';
import { addressOf, findAccount, type Identity, sendCode, signIn } from './signin';

const FORM = {
  cmob: text,
  isd: text,
  eml: text,
  emlChk: flag,
  pwd: text,
  nm: text,
  uh: text,
  cid: integer,
  cName: text,
  sid: integer,
  sName: text,
};
export type Form = Values<typeof FORM>;

/**
 * Refuses with 401 on trouble and otherwise just returns, so callers may treat the lines after it
 * as proven.
 */
function checkCode(world: World, identity: Identity, otp: string) {
  const trouble = world.codes.check(addressOf(identity), otp);
  if (trouble) refuse(trouble, 401);
}

/**
 * Handles are compared without regard to case, so Asha is taken if somebody is asha. The holder of
 * cmob doesn't count, which lets people keep their own handle. Without cmob every holder counts.
 */
const isHandleFree = (world: World, handle: string, cmob?: string) =>
  [...world.accounts.values()].every(({ household: { userDetails } }) => {
    const [user] = userDetails;
    return user.uh.toLowerCase() !== handle.toLowerCase() || user.cmob === cmob;
  });

/** Writes the form into an account, which is then a full one. */
function complete(world: World, account: Account, form: Form, reply: FastifyReply) {
  const { cmob, eml, pwd, nm, uh, cid, cName, sid, sName } = form;
  // The first word is the first name, the last word the last name, and what is between them the
  // middle name: Asha Rani Devi Rao gives Asha, Rani Devi and Rao. With a single word the middle
  // name is null and the last name empty.
  const [fn = '', ...others] = nm.trim().split(/\s+/);
  const [user] = account.household.userDetails;
  // The address is stored in lower case because findAccount compares it with a lowered one.
  Object.assign(user, {
    ...{ cmob, mob: cmob.slice(3), mbv: true, eml: eml.toLowerCase(), uh, fn },
    ...{ mn: others.slice(0, -1).join(' ') || null, ln: others.at(-1) ?? '' },
    ...{ cid, cName, sid, sName, uts: world.now() },
  });
  account.pwd = pwd;
  account.standing = undefined;
  // A proof serves one completed form. Another sign-up for this number needs a new code.
  world.signUps.proven.delete(cmob);
  world.changed(account);
  return signIn(world, account, reply);
}

export const signup: Feature = {
  operations: [
    openOperation({
      method: 'POST',
      path: '/crm/users/users/createUnverifiedUser',
      body: { cmob: text, isd: text, iso: text, ctrid: integer, ctrName: text },
      answer({ world, body: { cmob } }) {
        // An account without a password is one whose sign-up was begun but not finished, so its
        // owner may come back here for another code.
        if (findAccount(world, { cmob })?.pwd)
          return { msg: 'This number has an account already.' };
        const trouble = sendCode(world, { cmob });
        if (trouble) return trouble;
        // Looked up again so that asking twice for a code doesn't make two accounts for one
        // number. The account is made after the code was sent, so trouble with the code leaves
        // nothing behind.
        if (!findAccount(world, { cmob })) {
          const nobody = { eml: '', pwd: '', fn: '', ln: '', uh: '', shows: '' };
          const person = { ...nobody, idx: world.newId(), cmob, isMobileVerified: false as const };
          const account = accountOf(person, calendarOf(world.now()), world.now());
          world.accounts.set(account.idx, account);
        }
        return {};
      },
    }),
    openOperation({
      method: 'POST',
      path: '/crm/users/users/verifyotpwithmob',
      body: {
        otp: text,
        p: integer,
        cmob: optional(text),
        isd: optional(text),
        eml: optional(text),
      },
      answer({ world, body }) {
        checkCode(world, body, body.otp);
        const account = findAccount(world, body);
        if (!account) return refuse({ msg: 'Please begin again with your number.' }, 404);
        const [user] = account.household.userDetails;
        const { cmob, fn, mn, ln } = user;
        // The signup operation refuses numbers that are not in this set, so this step has to come
        // before it.
        world.signUps.proven.add(cmob);
        if (body.cmob) {
          user.mbv = true;
          world.changed(account);
        }
        return { pwd: !!account.pwd, fn, mn, ln };
      },
    }),
    openOperation({
      method: 'GET',
      path: '/crm/users/users/checkhandle',
      query: { uh: text },
      answer({ world, query: { uh } }) {
        return isHandleFree(world, uh)
          ? `${uh} is yours if you like it.`
          : refuse(`Somebody else is ${uh} already.`, 409);
      },
    }),
    openOperation({
      method: 'POST',
      path: '/crm/users/users/signup',
      body: FORM,
      answer({ world, body, reply }) {
        const { proven, waiting } = world.signUps;
        const account = findAccount(world, { cmob: body.cmob });
        // Both are needed: the account that was begun for the number, and the proof that the
        // number belongs to the asker.
        if (!account || !proven.has(body.cmob)) {
          return refuse({ msg: 'Please verify your mobile number first.' }, 403);
        }
        if (body.pwd.length < 6) refuse({ msg: 'This password is too short.' });
        if (!isHandleFree(world, body.uh, body.cmob)) {
          refuse({ msg: `Somebody else is ${body.uh} already.` }, 409);
        }
        const owner = findAccount(world, { eml: body.eml });
        // A free address, or one that is the account's own already, needs no merging, and the
        // sign-up ends here with a session.
        if (!owner || owner === account) return complete(world, account, body, reply);
        const trouble = sendCode(world, { eml: body.eml });
        if (trouble) refuse(trouble, 429);
        // Kept after the code has gone out, under the lowered address, so that the confirmation
        // finds it however the address is written there. A second form for the same address
        // replaces the first.
        waiting.set(addressOf({ eml: body.eml }), body);
        return { otp: true, merge: true, eml: body.eml };
      },
    }),
    openOperation({
      method: 'POST',
      path: '/crm/users/users/verifyEmlMobForMerge',
      body: { otp: text, cmob: optional(text), eml: optional(text) },
      answer({ world, body, reply }) {
        const { waiting } = world.signUps;
        const address = addressOf(body);
        const form = waiting.get(address);
        const owner = findAccount(world, body);
        if (!form || !owner) return refuse({ msg: 'Please sign up again.' }, 404);
        // Checked before the form is taken away, so after a mistyped code the person can try
        // again.
        checkCode(world, body, body.otp);
        waiting.delete(address);
        // What was begun for the number goes into the account that the e-mail address has already.
        const begun = findAccount(world, { cmob: form.cmob });
        // The begun account has to go before complete writes its number into the owner's. With two
        // accounts under one number, findAccount would return whichever comes first.
        if (begun) world.accounts.delete(begun.idx);
        return complete(world, owner, form, reply);
      },
    }),
  ],
};
