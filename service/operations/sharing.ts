import type { PhoneShare, Share } from '../data/records';
import { action } from '../kit/action';
import type { Feature } from '../kit/feature';
import { flag, integer, listOf, number, optional, record, text } from '../kit/fields';
import { operation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import { end, join, leave, toldTo, viewersOf } from '../shares';
import type { World } from '../world';

/** Phones tell their speed in metres a second, everybody else in km/h. */
const KMH = 3.6;

/** The phone's position stands in for a ride with this number. */
const LIVE = 0;

/** One ride, or several. */
const rideNumbers = {
  is: 'the number of a ride or a list of them',
  read: (value: unknown) => listOf(integer).read([value].flat()),
};

/** One token, or several. */
const tokens = {
  is: 'a token or a list of them',
  read: (value: unknown) => listOf(text).read([value].flat()),
};

const newToken = (world: World) => `tl${world.newId().toString(36)}`;

/** Live locations, shared by link until they are stopped or their time is over. */
export const sharing: Feature = {
  operations: [
    operation({
      method: 'GET',
      path: '/gl/users/timeline/getShareTlInfoByToken/',
      query: { tkn: text },
      answer({ world, account, query: { tkn } }) {
        const share = world.shareOf(tkn);
        const vehicle = share && world.vehicle(share.vid);
        if (!vehicle) return refuse('This link is no longer valid.', 200);
        join(world, account, share);
        const { reg, mo, typ: vtyp } = vehicle;
        return { ...toldTo(account, share), reg, mo, vtyp };
      },
    }),
    ...['/gl/users/timeline/deleteSharedViews', '/gl/users/rides/deleteviews'].map((path) =>
      operation({
        method: 'POST',
        path,
        body: { tkn: tokens },
        answer({ world, account, body: { tkn } }) {
          const left = tkn.filter((one) => leave(world, account, one));
          return left.length ? 'You no longer see this.' : refuse('This share has ended.', 404);
        },
      }),
    ),
    /** For the phone itself, which tells where it is as long as it shares that. */
    operation({
      method: 'POST',
      path: '/gl/users/timeline/phoneposition',
      body: { vid: integer, lat: number, lng: number, hepe: number, spd: number },
      answer({ world, account, body: { spd, ...place } }) {
        const isShared = account.phoneShares.some(
          ({ vid, rid }) => vid === place.vid && rid.includes(LIVE),
        );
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
        const { active } = account.household.sharing;
        end(
          world,
          active.filter((share) => share.tkn === tkn && share.uid === account.idx),
        );
        world.tell(account, 'tlStopSharing', { vid, tkn });
      },
    }),
    rideShareON: action({
      data: record({ vid: integer, uh: text, rid: rideNumbers, rTitle: optional(text) }),
      receive({ world, account, phone, data: { vid, rid, rTitle } }) {
        world.recordedFor(account, vid);
        const { uh, fn } = account.household.userDetails[0];
        const isOwn = (idx: number) => world.phoneRides.find(idx)?.uid === account.idx;
        if (!rid.every((idx) => idx === LIVE || isOwn(idx))) {
          return phone.tell('rideShareError', { err: 'These rides can’t be shared yet.' });
        }
        const share = { tkn: newToken(world), vid, uid: account.idx, rid, ts: world.now(), rTitle };
        const liveSharing = rid.includes(LIVE);
        account.phoneShares.push({ ...share, liveSharing, uh, fn, sharedUsers: [] });
        return world.tell(account, 'rideShareON', share);
      },
    }),
    rideShareOFF: action({
      data: record({ vid: integer, rid: rideNumbers, did: optional(integer) }),
      receive({ world, account, data: { vid, rid } }) {
        const isMeant = (share: PhoneShare) =>
          share.vid === vid && String([...share.rid].sort()) === String([...rid].sort());
        const ended = account.phoneShares.filter(isMeant);
        end(world, ended);
        world.tell(account, 'rideShareOFF', { vid, tkns: ended.map(({ tkn }) => tkn) });
      },
    }),
    getLiveViewCount: action({
      receive: ({ world, account, phone }) =>
        phone.tell('liveViewCount', viewersOf(world, account)),
    }),
  },
};
