/*
 * Lets users change their e-mail address or phone number and keep a health insurance. A change of
 * address takes two requests: the first checks that nobody else has it and sends a code, the
 * second checks the code and only then writes to the user. Insurances are kept in the household,
 * and the list is replaced rather than altered in place. After a write, world.changed is called
 * for the account.
 */
import { INSURERS } from '../data/insurers';
import type { Feature } from '../kit/feature';
import { integer, optional, text } from '../kit/fields';
import { operation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import { findAccount, sendCode } from './signin';

const HEALTH = 1;

/** What users change on the pages of their profile; the rest of it is with the users. */
export const profile: Feature = {
  operations: [
    operation({
      method: 'POST',
      path: '/crm/users/userprofile/updateMobOrEmail',
      body: { eml: optional(text), cmob: optional(text), isd: optional(text), iso: optional(text) },
      answer({ world, account, body: { eml, cmob } }) {
        // Finding the account itself is fine, so users can confirm again what they already have.
        const owner = findAccount(world, { eml, cmob });
        if (owner && owner !== account) refuse('Somebody else already uses this.', 409);
        const trouble = sendCode(world, { eml, cmob });
        return trouble ? refuse(trouble.msg, 429) : { otp: true };
      },
    }),
    operation({
      method: 'POST',
      path: '/crm/users/userprofile/verifyEmailOrMob',
      body: {
        otp: text,
        p: integer,
        eml: optional(text),
        cmob: optional(text),
        iso: optional(text),
      },
      answer({ world, account, body: { otp, eml, cmob } }) {
        // The code is looked up by what it was sent to. An e-mail address is put in lower case
        // here, the same form in which it is stored below.
        const trouble = world.codes.check(eml?.toLowerCase() ?? cmob ?? '', otp);
        if (trouble) refuse(trouble.msg, 401);
        const [user] = account.household.userDetails;
        if (eml) Object.assign(user, { eml: eml.toLowerCase(), emv: true });
        // The number is kept twice: cmob in full, and mob without its first three characters, so
        // "+915550001234" gives "5550001234".
        if (cmob) Object.assign(user, { cmob, mob: cmob.slice(3), mbv: true });
        world.changed(account);
        return 'It is changed.';
      },
    }),

    operation({
      method: 'GET',
      path: '/gl/users/insurance/getinscompanies',
      answer: () => INSURERS,
    }),
    operation({
      method: 'POST',
      path: '/gl/users/insurance/saveinsurance',
      body: { ityp: integer, iprov: integer, ino: text, ipol: optional(text) },
      answer({ world, account, body }) {
        const { ityp, iprov, ino, ipol = null } = body;
        const insurer = INSURERS.find(({ idx }) => idx === iprov);
        // An unknown iprov finds no insurer, and its missing ityp fails the same comparison, so
        // that case is refused here too.
        if (ityp !== HEALTH || insurer?.ityp !== ityp) refuse('This insurer insures other things.');
        if (!ino.trim()) refuse('An insurance has a card number.');
        const { household } = account;
        // A household has one insurance of a kind. Saving again takes over the idx of the present
        // one and replaces it; a new idx is made only for the first.
        const present = household.insurance.find((known) => known.ityp === ityp);
        const saved = { idx: present?.idx ?? world.newId(), ityp, vid: null, iprov, ino, ipol };
        const others = household.insurance.filter((known) => known !== present);
        // The insurer's name is stored with the insurance but left out of the answer, which
        // carries the time of saving instead.
        household.insurance = [...others, { ...saved, prov_doc: { nm: insurer?.nm } }];
        world.changed(account);
        return { ...saved, uts: world.now() };
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/insurance/deleteinsurance',
      body: { idx: integer },
      answer({ world, account, body }) {
        const { household } = account;
        const others = household.insurance.filter(({ idx }) => idx !== body.idx);
        // If nothing was filtered out, no insurance had this idx; the request ends with 404 and
        // the list stays as it was.
        if (others.length === household.insurance.length) refuse('There is none to delete.', 404);
        household.insurance = others;
        world.changed(account);
        return 'Your insurance is deleted.';
      },
    }),
  ],
};
