import type { Share } from '../data/records';
import { action } from '../kit/action';
import type { Feature } from '../kit/feature';
import { flag, integer, number, optional, record, text } from '../kit/fields';
import { operation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import type { World } from '../world';

/** Phones tell their speed in metres a second, everybody else in km/h. */
const KMH = 3.6;

const newToken = (world: World) => `tl${world.newId().toString(36)}`;

/** Live locations, shared by link until they are stopped or their time is over. */
export const sharing: Feature = {
  operations: [
    operation({
      method: 'GET',
      path: '/gl/users/timeline/getShareTlInfoByToken/',
      query: { tkn: text },
      answer({ world, query: { tkn } }) {
        const share = world.shareOf(tkn);
        const vehicle = share && world.vehicle(share.vid);
        if (!vehicle) return refuse('This link is no longer valid.', 200);
        return { ...share, reg: vehicle.reg, mo: vehicle.mo };
      },
    }),
    /** For the phone itself, which tells where it is as long as it shares that. */
    operation({
      method: 'POST',
      path: '/gl/users/timeline/phoneposition',
      body: { vid: integer, lat: number, lng: number, hepe: number, spd: number },
      answer({ world, account, body: { spd, ...place } }) {
        const isShared = account.phoneShares.some(({ vid }) => vid === place.vid);
        if (!isShared) refuse('This location is not shared.', 410);
        const ts = Math.floor(world.now() / 1000);
        world.fleet.place({ ...place, spd: spd * KMH, ts, ignition: true });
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
        const ended = shares.active.filter((share) => share.tkn === tkn);
        shares.active = shares.active.filter((share) => share.tkn !== tkn);
        world.ended(ended);
        world.tell(account, 'tlStopSharing', { vid, tkn });
        world.changed(account);
      },
    }),
    rideShareON: action({
      data: record({ vid: integer, uh: text, rid: integer }),
      receive({ world, account, data: { vid } }) {
        world.vehicleOf(account, vid);
        const { uh, fn } = account.household.userDetails[0];
        const share = { tkn: newToken(world), vid, uid: account.idx, rid: [0], ts: world.now() };
        account.phoneShares.push({ ...share, liveSharing: true, uh, fn });
        world.tell(account, 'rideShareON', share);
      },
    }),
    rideShareOFF: action({
      data: record({ vid: integer, rid: integer }),
      receive({ world, account, data: { vid } }) {
        const ended = account.phoneShares.filter((share) => share.vid === vid);
        account.phoneShares = account.phoneShares.filter((share) => share.vid !== vid);
        world.ended(ended);
        world.tell(account, 'rideShareOFF', { vid, tkns: ended.map(({ tkn }) => tkn) });
      },
    }),
  },
};
