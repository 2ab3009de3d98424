import { type Account, transportEntry } from '../accounts';
import { HOME_VIDEOS } from '../data/homeVideos';
import type { Vehicle } from '../data/records';
import { SIM_PLAN } from '../data/simPlan';
import { action } from '../kit/action';
import type { Feature } from '../kit/feature';
import { digits, flag, integer, number, optional, record, text } from '../kit/fields';
import { operation } from '../kit/operation';
import { refuse } from '../kit/refusal';

const VIDEOS_ON_A_PAGE = 3;
const SIM_TRACKER = 3;

/** The marker styles that each type of vehicle can have. */
const STYLES: Readonly<Record<number, readonly number[]>> = {
  1: [6, 7, 11],
  2: [1, 2, 3, 4, 5, 11],
  3: [8, 11],
  4: [9, 10, 11],
};
const OTHER_STYLES = [11, 12];
const COLORS = 4;

/** How a vehicle is drawn on the map … */
const look = { icon: optional(integer), iconColor: optional(integer) } as const;
/** … and what its owner may say of it. */
export const details = {
  typ: optional(integer),
  ftyp: optional(integer),
  mk: optional(integer),
  vmk: optional(text),
  md: optional(integer),
  mo: optional(text),
  reg: optional(text),
} as const;

function checkLook({ typ }: Vehicle, { icon = 0, iconColor = 0 }): void {
  if (!(STYLES[typ] ?? OTHER_STYLES).includes(icon)) {
    refuse('This picture shows another kind of vehicle.');
  }
  if (iconColor < 1 || iconColor > COLORS) refuse('There is no such colour.');
}

const trackerOf = (account: Account, key: 'idx' | 'imei', value: number) =>
  account.household.bikes.find(({ dev }) => dev?.[key] === value)?.dev ??
  refuse('This tracker is not one of yours.', 403);

/** The user's vehicles and what is set on their trackers. */
export const vehicles: Feature = {
  actions: {
    insertPubVehicle: action({
      receive({ world, account, phone }) {
        account.publicTransport ??= transportEntry(world.newId(), account.idx);
        phone.tell('insertPublicVehicle', account.publicTransport);
      },
    }),
    /** An engine lock that the phone has set over Bluetooth. */
    bt_relay: action({
      data: record({ idx: integer, state: integer, count: integer }),
      receive({ world, account, data }) {
        const device = trackerOf(account, 'idx', data.idx);
        if (data.count <= device.rlc) return;
        // What the tracker has been told since then counts more than an order that still waits.
        Object.assign(device, { rls: data.state ? 1 : 0, rlp: false, rlc: data.count });
        world.changed(account);
      },
    }),
  },

  operations: [
    operation({
      method: 'GET',
      path: '/gl/app/assets/getHomeVids',
      query: { skip: optional(digits) },
      answer: ({ query: { skip = 0 } }) => ({
        vids: HOME_VIDEOS.slice(skip, skip + VIDEOS_ON_A_PAGE),
      }),
    }),
    operation({
      method: 'GET',
      path: '/crm/users/users/getSimPlanAndOffers',
      query: { vid: digits, hwtyp: optional(digits) },
      answer({ world, account, query: { vid, hwtyp } }) {
        world.vehicleOf(account, vid);
        return hwtyp === SIM_TRACKER ? SIM_PLAN : {};
      },
    }),

    operation({
      method: 'PATCH',
      path: '/gl/users/vehicles/updatevehicledetails/',
      body: { idx: integer, ...look, ...details },
      answer({ world, account, body: { idx, ...changes }, request }) {
        const vehicle = world.vehicleOf(account, idx);
        if (changes.icon !== undefined) checkLook(vehicle, changes);
        // Whatever is no model any more names neither make nor model.
        const given = Object.entries(request.body as Record<string, unknown>);
        const cleared = given.filter(([name, value]) => value === null && name in details);
        Object.assign(vehicle, changes, Object.fromEntries(cleared));
        if (changes.reg) vehicle.treg = undefined;
        world.changed(account);
        return vehicle;
      },
    }),
    operation({
      method: 'PATCH',
      path: '/gl/users/vehicles/toggleRelay',
      body: { vid: integer, rly: flag },
      answer({ world, account, body: { vid, rly } }) {
        const vehicle = world.vehicleOf(account, vid);
        if (!vehicle.dev) refuse('Only a tracker can lock the engine.');
        vehicle.rly = rly;
        world.changed(account);
        return rly ? 'The engine can be locked now.' : 'The engine can no longer be locked.';
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/devices/saveAdcValue',
      body: { did: integer, adcv: number },
      answer({ account, body: { did, adcv } }) {
        Object.assign(trackerOf(account, 'idx', did), { adcv });
        return 'Saved.';
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/devices/updateDevPowerMode',
      body: { imei: integer, mode: integer, wakeUp: optional(integer) },
      answer({ world, account, body: { imei, mode, wakeUp } }) {
        // Only one of the modes has a time of its own after which the tracker wakes up.
        Object.assign(trackerOf(account, 'imei', imei), { powerMode: mode, wakeUp });
        world.changed(account);
        return 'The tracker changes over with its next report.';
      },
    }),
  ],
};
