/*
 * Serves the catalogue of makes and trackers, and keeps the vehicles of an account with the
 * trackers in them. Fitting takes several requests: mapdevice checks a tracker's two codes and
 * ties it to a vehicle, updateInstStage notes the steps until the last one sets clbd, and
 * unmapdevice undoes it all. Vehicle records are changed in place in the household, and
 * world.fleet has to be kept in step with them: bringToRoad adds a vehicle, unfit removes it.
 * Handlers that change a household call world.changed afterwards.
 */
import type { Account } from '../accounts';
import { BOXED, MAKES } from '../data/models';
import type { Device, Share, Vehicle } from '../data/records';
import { SIM_PLAN } from '../data/simPlan';
import type { Feature } from '../kit/feature';
import { digits, flag, integer, number, optional, text } from '../kit/fields';
import { operation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import { later } from '../later';
import { end } from '../shares';
import type { World } from '../world';
import { details } from './vehicles';

const YEAR = 365 * 86_400_000;
const TEMPORARY = 'RJ14TC';

/** A new tracker knows after so long where it is, in ms. */
const FIRST_FIX = 4000;
/** So long after it is fitted its vehicle sets off, in ms. */
const FIRST_RIDE = 30_000;

const makeOf = (idx: number) =>
  MAKES.find((make) => make.idx === idx) ?? refuse('We don’t know this make.', 404);

const boxOf = (imei: string) =>
  BOXED.find((box) => box.imei === imei) ?? refuse('No tracker has this IMEI.', 404);

/** The tracker with this IMEI, whoever has fitted it. */
const isFitted = (world: World, imei: string) =>
  [...world.accounts.values()].some(({ household }) =>
    household.bikes.some(({ dev }) => String(dev?.imei) === imei),
  );

/** What a user may say about a vehicle that comes. */
const newDetails = {
  ...details,
  tcap: optional(number),
  mlg: optional(number),
  ctrName: optional(text),
} as const;

/** A vehicle that has no number plate yet gets one for the time being. */
function register(vehicle: Vehicle, reg: string | undefined): void {
  // A real plate clears the temporary one. Without one, a vehicle that already has a plate keeps
  // it, and another gets a number from its idx: 120045 gives RJ14TC45.
  if (reg) Object.assign(vehicle, { reg, treg: undefined });
  else if (!vehicle.reg) vehicle.treg = `${TEMPORARY}${vehicle.idx % 10_000}`;
}

function addVehicle(world: World, account: Account, more: object): Vehicle {
  // What the caller gives is spread last, so a ctrName from the user replaces India.
  const vehicle: Vehicle = {
    idx: world.newId(),
    uid: account.idx,
    typ: 1,
    prod: 2,
    did: null,
    ctrName: 'India',
    ...more,
  };
  account.household.bikes.push(vehicle);
  return vehicle;
}

/** Takes the tracker off a vehicle, with all that needs one. */
function unfit(world: World, account: Account, vehicle: Vehicle): void {
  const { household } = account;
  world.fleet.remove(vehicle.idx);
  // Goes back to the did and prod that addVehicle starts with, so that mapdevice accepts the
  // vehicle again. Its plate and other details stay.
  Object.assign(vehicle, { did: null, dev: undefined, prod: 2, hwtyp: undefined, rly: undefined });
  vehicle.instStages = undefined;
  household.eCont = household.eCont.filter(({ vid }) => vid !== vehicle.idx);
  household.glSubs = household.glSubs.filter(({ vid }) => vid !== vehicle.idx);
}

/** A vehicle with a new tracker is seen; it sets off when nobody is fitting that any more. */
function bringToRoad(world: World, { idx, dev, instStages }: Vehicle): void {
  // An empty list of stages counts as being fitted too, which is what a reset of the first stage
  // leaves. Such a vehicle joins the fleet without a time to set off; the last stage then calls
  // this again with clbd set.
  const isBeingFitted = instStages && !dev?.clbd;
  // The fleet takes seconds while world.now gives milliseconds: at 1,700,000,000,000 the ride
  // starts at 1,700,000,030.
  world.fleet.add(idx, isBeingFitted ? undefined : (world.now() + FIRST_RIDE) / 1000);
}

/** With this stage a tracker is fitted, and knows its vehicle. */
function lastStageOf({ typ, dev }: Vehicle): number {
  // For hwtyp 1, a wiredConf of 4 gives stage 4, and a wiredConf of 2 gives 6 for a vehicle of typ
  // 1 and 5 for others. A missing wiredConf becomes NaN, fails both comparisons and ends in the
  // last line as well.
  const wires = Number(dev?.wiredConf);
  if (dev?.hwtyp !== 1 || wires === 1) return 2;
  if (wires > 3) return 4;
  return typ === 1 ? 6 : 5;
}

export const garage: Feature = {
  operations: [
    operation({
      method: 'GET',
      path: '/vehicle/makes',
      query: { typ: digits },
      answer: ({ query: { typ } }) =>
        MAKES.filter(({ models }) => models[typ]).map(({ idx, nm }) => ({ idx, nm })),
    }),
    operation({
      method: 'GET',
      path: '/vehicle/model',
      query: { typ: digits, mid: digits },
      // An unknown make is refused, but a known one without models of this typ gives an empty
      // list.
      answer: ({ query: { typ, mid } }) => makeOf(mid).models[typ] ?? [],
    }),
    operation({
      method: 'GET',
      path: '/crm/users/users/getProductDetailsByImei',
      query: { imei: text },
      answer({ query: { imei } }) {
        const { hwtyp, wiredConf, prodType, subs_months, variant } = boxOf(imei);
        return { hwtyp, wiredConf, prodType, subs_months, variant };
      },
    }),

    operation({
      method: 'POST',
      path: '/gl/users/vehicles/insertvehicle/',
      body: { ...newDetails, hwtyp: optional(integer) },
      // The hwtyp is accepted and dropped, since mapdevice takes it from the tracker itself. The
      // reg is held back because register decides between it and a temporary plate.
      answer({ world, account, body: { reg, hwtyp: _, ...body } }) {
        const vehicle = addVehicle(world, account, body);
        register(vehicle, reg);
        world.changed(account);
        return vehicle;
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/vehicles/deletevehicle/',
      body: { idx: integer },
      answer({ world, account, body: { idx } }) {
        const vehicle = world.vehicleOf(account, idx);
        // Deletion leaves the fleet and the subscriptions alone, so unmapdevice, which clears
        // both, has to come first.
        if (vehicle.did) refuse('Take the tracker off this vehicle first.');
        const { household } = account;
        household.bikes = household.bikes.filter((other) => other !== vehicle);
        household.fuellogs = household.fuellogs.filter(({ vid }) => vid !== idx);
        world.changed(account);
        return 'The vehicle is deleted.';
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/vehicles/updateInstStage',
      body: {
        vid: integer,
        stage: integer,
        status: integer,
        reset: optional(flag),
        calibSkipTyp: optional(integer),
      },
      answer({ world, account, body: { vid, stage, reset } }) {
        const vehicle = world.vehicleOf(account, vid);
        const stages = (vehicle.instStages ?? []) as { stage: number }[];
        // With 1, 2 and 3 noted, a second report of 2 replaces its entry and leaves 1, 2, 3, so a
        // repeated request makes no duplicate. A reset of 2 leaves just 1. The list stays in
        // ascending order.
        const before = stages.filter((one) => one.stage < stage);
        // A stage that is taken back comes next again, and all that follow it.
        const after = reset ? [] : [{ stage }, ...stages.filter((one) => one.stage > stage)];
        vehicle.instStages = [...before, ...after];
        const isFitted = !reset && stage >= lastStageOf(vehicle);
        // The last stage sets clbd and a reset clears it; an earlier stage leaves it alone. This
        // must come before bringToRoad, which reads clbd to decide whether the vehicle may set
        // off.
        if (vehicle.dev && (reset || isFitted)) vehicle.dev.clbd = isFitted;
        if (vehicle.dev && isFitted) bringToRoad(world, vehicle);
        world.changed(account);
        return 'Noted.';
      },
    }),

    operation({
      method: 'POST',
      path: '/gl/users/devices/mapdevice/',
      body: { ...newDetails, uuid: text, imei: text, vid: optional(integer), temp: optional(flag) },
      answer({ world, account, body: { uuid, imei, vid, reg, temp: _, ...body } }) {
        const box = boxOf(imei);
        // Upper and lower case don't matter in the uuid, but it must belong to the very box that
        // the IMEI names.
        if (box.uid.toLowerCase() !== uuid.toLowerCase())
          refuse('The two codes don’t belong together.');
        if (isFitted(world, imei)) refuse('This tracker is in another vehicle already.');
        // The codes are checked before this, so that a refused tracker leaves no new, empty
        // vehicle behind.
        const vehicle = vid ? world.vehicleOf(account, vid) : addVehicle(world, account, {});
        if (vehicle.did) refuse('This vehicle has a tracker already.');
        const idx = world.newId();
        // The mac ends in the last four digits of the IMEI, and cyp is the idx in hexadecimal,
        // filled up with fives on the left to sixteen characters: 255 gives 55555555555555ff. The
        // same idx becomes the vehicle's did, and the two must stay equal, as unmapdevice searches
        // by dev.idx.
        const dev: Device = {
          idx,
          vid: vehicle.idx,
          imei: Number(imei),
          mac: `02A1B2C3${imei.slice(-4)}`,
          cyp: idx.toString(16).padStart(16, '5'),
          ds: 1,
          isInit: true,
          hwtyp: box.hwtyp,
          wiredConf: box.wiredConf,
          soc: box.hwtyp === 1 ? 3 : 2,
          pid: 3,
          fwv: 98,
          ofwv: 98,
          clbd: false,
          unmap: false,
          rls: 0,
          rlp: false,
          rlc: 0,
          dm: world.now(),
          variant: box.variant,
          ns: [],
          // Only a wireless one lives on its battery, which comes charged.
          ...(box.hwtyp === 2 && { voltLvl: 4, powerMode: 3 }),
        };
        // The user's details go in first, so the fields that follow from the tracker win.
        Object.assign(vehicle, body, { prod: 1, hwtyp: box.hwtyp, fs: 1, did: idx, dev });
        register(vehicle, reg);
        const plan = {
          idx: world.newId(),
          uid: account.idx,
          vid: vehicle.idx,
          did: idx,
          spd: 1,
          sst: world.now(),
          sed: world.now() + YEAR,
          subs_months: box.subs_months,
          subsAmt: 999,
        };
        account.household.glSubs.push(plan);
        world.changed(account);
        // The tracker may be taken off, or replaced, before the delay is over. Comparing did with
        // the idx of this fitting keeps an old timer from putting such a vehicle back into the
        // fleet.
        later(FIRST_FIX, () => {
          if (vehicle.did === idx) bringToRoad(world, vehicle);
        });
        return { ...vehicle, glSubs: [plan], ...(box.hasSimPlan && { simPlan: SIM_PLAN.plan }) };
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/devices/unmapdevice/',
      body: { did: integer, liveShare: optional(flag) },
      answer({ world, account, body: { did } }) {
        const vehicle = account.household.bikes.find(({ dev }) => dev?.idx === did);
        if (!vehicle) return refuse('This tracker is not one of yours.', 403);
        // Shares of this vehicle without liveSharing, and those given by somebody else, are left
        // as they are.
        const isShown = ({ vid, uid, liveSharing }: Share) =>
          vid === vehicle.idx && uid === account.idx && liveSharing;
        end(world, account.household.sharing.active.filter(isShown));
        unfit(world, account, vehicle);
        world.changed(account);
        return 'The tracker is free for another vehicle.';
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/devices/markDevicePairing',
      body: { did: integer, nm: text, mac: text, uuid: text, host: text },
      answer({ world, account, body: { did, nm, mac, uuid } }) {
        const { household } = account;
        const record = {
          idx: world.newId(),
          uid: account.idx,
          did,
          pairTs: world.now(),
          dd: { nm, mac, uuid },
        };
        // A did has one entry at most, so pairing again replaces the earlier one. The household
        // keeps nm, mac and uuid flat, while the answer carries them inside dd.
        const others = household.pairedDevices.filter((one) => one.did !== did);
        household.pairedDevices = [...others, { ...record, ...record.dd, dd: undefined }];
        world.changed(account);
        return record;
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/devices/markDeviceUnpairing',
      body: { did: integer },
      answer({ world, account, body: { did } }) {
        const { household } = account;
        household.pairedDevices = household.pairedDevices.filter((one) => one.did !== did);
        world.changed(account);
        return 'Forgotten.';
      },
    }),
  ],
};
