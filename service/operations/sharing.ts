import type { Account } from '../accounts';
import type { Share } from '../data/records';
import { action } from '../kit/action';
import type { Feature } from '../kit/feature';
import { flag, integer, number, optional, record, text } from '../kit/fields';
import { operation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import type { World } from '../world';

const newToken = (world: World) => `tl${world.newId().toString(36)}`;

/** The live location of a phone, which only vehicles without a tracker share. */
const phoneShares = new WeakMap<Account, Share[]>();

/** Live locations, shared by link until they are stopped or their time is over. */
export const sharing: Feature = {
  operations: [
    operation({
      method: 'GET',
      path: '/gl/users/timeline/getShareTlInfoByToken/',
      query: { tkn: text },
      answer({ world, query: { tkn } }) {
        for (const { household } of world.accounts.values()) {
          const share = household.sharing.active.find((active) => active.tkn === tkn);
          const vehicle = household.bikes.find(({ idx }) => idx === share?.vid);
          if (share && vehicle) return { ...share, reg: vehicle.reg, mo: vehicle.mo };
        }
        return refuse('This link is no longer valid.', 200);
      },
    }),
    /** For the phone itself, which tells where it is as long as it shares that. */
    operation({
      method: 'POST',
      path: '/gl/users/timeline/phoneposition',
      body: { vid: integer, lat: number, lng: number, hepe: number, spd: number },
      answer({ world, account, body: { vid, ...place } }) {
        const share = phoneShares.get(account)?.find((running) => running.vid === vid);
        if (!share) return refuse('This location is not shared.', 410);
        Object.assign(share, place, { ts: world.now() });
      },
    }),
  ],
  actions: {
    tlStartSharing: action({
      data: record({
        vid: integer,
        uh: text,
        liveSharing: optional(flag),
        fn: optional(text),
        vtyp: optional(integer),
        duration: optional(number),
        title: optional(text),
        tsFr: optional(integer),
        tsTo: optional(integer),
      }),
      receive({ world, account, data }) {
        const { mo, typ } = world.vehicleOf(account, data.vid);
        const share: Share = {
          vtyp: typ,
          mo,
          ...data,
          tkn: newToken(world),
          uid: account.idx,
          liveSharing: data.liveSharing ?? false,
          ts: world.now(),
          sharedUsers: [],
        };
        account.household.sharing.active.push(share);
        world.tell(account, 'tlStartSharing', share);
        world.changed(account);
      },
    }),
    tlStopSharing: action({
      data: record({ vid: integer, tkn: text }),
      receive({ world, account, data: { vid, tkn } }) {
        const shares = account.household.sharing;
        shares.active = shares.active.filter((share) => share.tkn !== tkn);
        world.tell(account, 'tlStopSharing', { vid, tkn });
        world.changed(account);
      },
    }),
    rideShareON: action({
      data: record({ vid: integer, uh: text, rid: integer }),
      receive({ world, account, data: { vid } }) {
        world.vehicleOf(account, vid);
        const share = { tkn: newToken(world), vid, uid: account.idx, liveSharing: true };
        phoneShares.set(account, [...(phoneShares.get(account) ?? []), share]);
        const { tkn, uid } = share;
        world.tell(account, 'rideShareON', { tkn, vid, uid, rid: [0], ts: world.now() });
      },
    }),
    rideShareOFF: action({
      data: record({ vid: integer, rid: integer }),
      receive({ world, account, data: { vid } }) {
        const shares = phoneShares.get(account) ?? [];
        const ended = shares.filter((share) => share.vid === vid);
        phoneShares.set(
          account,
          shares.filter((share) => share.vid !== vid),
        );
        world.tell(account, 'rideShareOFF', { vid, tkns: ended.map(({ tkn }) => tkn) });
      },
    }),
  },
};
