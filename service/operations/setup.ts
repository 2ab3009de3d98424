import type { Account } from '../accounts';
import { DEALERS, REFERRALS } from '../data/dealers';
import type { Feature } from '../kit/feature';
import { digits, flag, integer, listOf, optional, record, text } from '../kit/fields';
import { operation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import type { World } from '../world';
import { sendCode } from './signin';
import { picturesFor } from './tour';

const CONTACTS_PER_VEHICLE = 3;

const contactOf = (account: Account, idx: number) =>
  account.household.eCont.find((contact) => contact.idx === idx) ??
  refuse('This is not one of your contacts.', 404);

const referralOf = (code: string) =>
  REFERRALS[code] ?? refuse('Nobody has this referral code. Please check it.', 404);

/** Numbers that belong to another account can't be taken over. */
function checkFree(world: World, account: Account, cmob: string) {
  for (const other of world.accounts.values()) {
    if (other !== account && other.household.userDetails[0].cmob === cmob) {
      refuse('Somebody else already uses this number.', 409);
    }
  }
}

/** What a user passes between signing in and the main pages. */
export const setup: Feature = {
  operations: [
    operation({
      method: 'GET',
      path: '/gl/users/users/getusersett',
      answer({ world, account }) {
        const { household, idx } = account;
        household.userSett[0] ??= { uid: idx, lang: 1, alang: account.alang ?? 1, atyp: 1 };
        world.changed(account);
        return household.userSett[0];
      },
    }),

    operation({
      method: 'POST',
      path: '/crm/users/users/resendotpforverif',
      body: { cmob: text, isd: text, iso: text },
      answer({ world, account, body: { cmob } }) {
        checkFree(world, account, cmob);
        const trouble = sendCode(world, { cmob });
        return trouble ? refuse(trouble.msg, 429) : 'Your OTP is on its way.';
      },
    }),
    operation({
      method: 'POST',
      path: '/crm/users/users/verifyusermobile',
      body: { otp: text, p: integer, cmob: text, mob: text },
      answer({ world, account, body: { otp, cmob, mob } }) {
        if (cmob !== mob) refuse('The code went to another number.');
        const trouble = world.codes.check(cmob, otp);
        if (trouble) refuse(trouble.msg, 401);
        Object.assign(account.household.userDetails[0], { cmob, mob: cmob.slice(3), mbv: true });
        world.changed(account);
        return 'Your number is verified.';
      },
    }),

    operation({
      method: 'POST',
      path: '/gl/users/emergencycontact/insertemgcontact',
      body: {
        vid: integer,
        did: optional(integer),
        con: listOf(record({ nm: text, cmob: text, isd: text, ctrName: text })),
      },
      answer({ world, account, body: { vid, con } }) {
        world.vehicleOf(account, vid);
        const { eCont } = account.household;
        const known = eCont.filter((contact) => contact.vid === vid);
        const numbers = new Set([...known, ...con].map(({ cmob }) => cmob));
        if (numbers.size < known.length + con.length) refuse('Each person can be named only once.');
        if (numbers.size > CONTACTS_PER_VEHICLE) refuse('A vehicle has up to three contacts.');
        const added = con.map(({ nm, cmob, ctrName }) => {
          return { idx: world.newId(), nm, cmob, vid, ctrName };
        });
        eCont.push(...added);
        world.changed(account);
        return added;
      },
    }),

    operation({
      method: 'PATCH',
      path: '/gl/users/emergencycontact/updateemgcontact',
      body: { idx: integer, vid: integer, nm: text, cmob: text, isd: text, ctrName: text },
      answer({ world, account, body: { isd: _, ...changes } }) {
        const contact = contactOf(account, changes.idx);
        const isKnown = account.household.eCont.some(
          (other) => other !== contact && other.vid === contact.vid && other.cmob === changes.cmob,
        );
        if (isKnown) refuse('Each person can be named only once.');
        Object.assign(contact, changes, { vid: contact.vid });
        world.changed(account);
        return contact;
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/emergencycontact/deleteemgcontact',
      body: { idx: integer },
      answer({ world, account, body: { idx } }) {
        const { household } = account;
        const contact = contactOf(account, idx);
        household.eCont = household.eCont.filter((other) => other !== contact);
        world.changed(account);
        return 'This person is no longer called.';
      },
    }),

    operation({
      method: 'GET',
      path: '/user/dealerConnect/getSubordinatesDealer',
      query: { refCode: text },
      answer({ query }) {
        const { dealerId } = referralOf(query.refCode);
        const dealer = DEALERS.find(({ idx }) => idx === dealerId);
        return dealer ? { dealerId, dealerName: dealer.name } : {};
      },
    }),
    operation({
      method: 'POST',
      path: '/user/dealerConnect/useReferralCode',
      body: { refCode: text },
      answer({ world, account, body }) {
        const [user] = account.household.userDetails;
        user.subId = referralOf(body.refCode).subId;
        world.changed(account);
        return user;
      },
    }),
    operation({
      method: 'POST',
      path: '/user/dealerConnect/skipReferral',
      answer: () => 'That’s fine.',
    }),
    operation({
      method: 'GET',
      path: '/user/dealerconnect/getDealers',
      query: { vMake: digits, cid: digits },
      answer({ world, query: { vMake, cid }, request }) {
        const serves = (dealer: { cid: number; makes: readonly number[] }) =>
          dealer.cid === cid && dealer.makes.includes(vMake);
        return {
          dealers: DEALERS.filter(serves).map(({ idx, name, address }) => {
            return { idx, name, address };
          }),
          file_atchmnt_url: picturesFor(world, request),
        };
      },
    }),
    operation({
      method: 'POST',
      path: '/user/dealerConnect/mapDealer',
      body: {
        dlrId: optional(integer),
        vid: optional(integer),
        mk: optional(integer),
        dlrCode: optional(text),
        vehId: optional(integer),
        addSub: optional(flag),
      },
      answer({ world, account, body: { dlrId, vid, dlrCode, vehId } }) {
        const vehicle = world.vehicleOf(account, vid ?? vehId ?? 0);
        const referral = dlrCode === undefined ? undefined : referralOf(dlrCode);
        const dealer = DEALERS.find(({ idx }) => idx === (dlrId ?? referral?.dealerId));
        if (!dealer) return refuse('No dealer belongs to this code.', 404);
        vehicle.dealerId = dealer.idx;
        if (referral) account.household.userDetails[0].subId = referral.subId;
        world.changed(account);
        return { dealerId: dealer.idx, subId: referral?.subId };
      },
    }),
  ],
};
