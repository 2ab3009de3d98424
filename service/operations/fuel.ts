/*
 * Keeps the fill-ups of a household and works out volume and mileage from them. Adding and editing
 * pass through check before anything is stored, then litres gives the volume and answerWith adds
 * the mileage to the answer without storing it there. The order of fill-ups is that of their fdt,
 * not of their place in the list. Tank capacity, odometer and mileages entered by hand are kept by
 * operations of their own, and world.changed follows each change.
 */
import type { Account } from '../accounts';
import { calendarOf } from '../data/calendar';
import type { FuelLog } from '../data/records';
import type { Feature } from '../kit/feature';
import {
  digits,
  type Field,
  flag,
  integer,
  number,
  optional,
  record,
  text,
  type Values,
} from '../kit/fields';
import { operation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import type { World } from '../world';

const fill = {
  vid: integer,
  fcost: number,
  frate: number,
  fdt: integer,
  odo: optional(number),
  tfull: optional(flag),
  isValidFl: optional(flag),
};

/** What makes two logs the same. */
const SENT = ['vid', 'fdt', 'fcost', 'frate', 'odo'] as const;

/** Refuses what can't be: a free fill, one in the future, an odometer that runs backwards. */
function check(world: World, account: Account, log: Values<typeof fill>, own?: FuelLog) {
  world.vehicleOf(account, log.vid);
  if (log.fcost <= 0 || log.frate <= 0) refuse('Amount and price have to be above zero.');
  // Times of fill-ups are in milliseconds, and a minute is allowed for phones whose clocks run
  // ahead.
  if (log.fdt > world.now() + 60_000) refuse('A fill-up can’t lie in the future.');
  for (const other of account.household.fuellogs) {
    // Nothing is compared with the log being edited, with other vehicles or with a fill-up of the
    // same moment, and a log without an odometer reading skips the comparison.
    if (other === own || other.vid !== log.vid || !log.odo || other.fdt === log.fdt) continue;
    // The reading has to lie strictly between its neighbours in time: after a fill-up at 12000 km,
    // 12000 is refused and 12001 is taken.
    if (other.fdt < log.fdt ? other.odo >= log.odo : other.odo <= log.odo) {
      refuse(`The odometer doesn’t fit the fill-up at ${other.odo} km.`);
    }
  }
}

/**
 * Rounded to two places: 500 at a rate of 104.72 gives 4.77.
 */
const litres = ({ fcost, frate }: { fcost: number; frate: number }) =>
  Number((fcost / frate).toFixed(2));

/** A fill-up as phones are told of it, with the mileage since the full tank before, if there is one. */
function answerWith(account: Account, log: FuelLog) {
  // Newest first, beginning with the log itself, so it must be in the household's list already.
  // The filter makes a new array, and sorting it leaves the stored order alone.
  const fills = account.household.fuellogs
    .filter(({ vid, fdt }) => vid === log.vid && fdt <= log.fdt)
    .sort((a, b) => b.fdt - a.fdt);
  // The first place is skipped because it is the log's own, and a full tank can't be measured
  // against itself.
  const before = fills.findIndex(({ tfull }, i) => i > 0 && tfull);
  if (!log.tfull || before < 0) return log;
  // The earlier full tank is left out of the sum, as its fuel replaced what was burnt before it.
  // Full at 1000 km, then 3 litres, then full again with 5 litres at 1400 km makes 400 / 8, a
  // mileage of 50.
  const burnt = fills.slice(0, before).reduce((sum, { fvol }) => sum + fvol, 0);
  return { ...log, mlg: Number(((log.odo - fills[before]!.odo) / burnt).toFixed(1)) };
}

const TRUCK = '4';
const PETROL = 104.72;
const DIESEL = 90.21;

/** One type of vehicle or several, as a query repeats them. */
const types: Field<string[]> = {
  is: 'one or more types of vehicle',
  // A single type becomes a list of one, and what isn't a string is dropped, so reading never
  // fails.
  read: (value) => [value].flat().filter((type) => typeof type === 'string'),
};

export const fuel: Feature = {
  operations: [
    operation({
      method: 'GET',
      path: '/gl/users/fuelLog/getAllFuelLogs',
      query: { fid: digits },
      // Phones send the highest idx they know and get what was added after it. An edited log keeps
      // its idx and isn't sent again this way.
      answer: ({ account, query }) =>
        account.household.fuellogs.filter(({ idx }) => idx > query.fid),
    }),
    operation({
      method: 'GET',
      path: '/gl/users/fuelLogv2/getFuelPrice',
      query: { city: text, cid: optional(digits), vtyp: types },
      // Diesel is the price when trucks alone are asked for; a truck together with another type
      // gets the price of petrol.
      answer: ({ world, query }) => ({
        fdt: calendarOf(world.now())(0),
        frate: query.vtyp.every((type) => type === TRUCK) ? DIESEL : PETROL,
      }),
    }),
    operation({
      method: 'PATCH',
      path: '/gl/users/vehicles/addfueltankcapacity',
      body: { vid: integer, tcap: number },
      answer({ world, account, body }) {
        if (body.tcap <= 0) refuse('A tank holds more than nothing.');
        world.vehicleOf(account, body.vid).tcap = body.tcap;
        world.changed(account);
        return body;
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/vehicles/addMileage',
      body: { vid: integer, mlg: number },
      answer({ world, account, body }) {
        world.vehicleOf(account, body.vid);
        if (body.mlg <= 0) refuse('A mileage is above zero.');
        const { household } = account;
        // Stamped in seconds, unlike the fill-ups, whose times are in milliseconds.
        const mileage = { ...body, ts: Math.floor(world.now() / 1000) };
        household.mileages = [...household.mileages, mileage];
        world.changed(account);
        return mileage;
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/odo/addOdoReading',
      body: { ts: integer, odo: integer, vid: integer },
      answer({ world, account, body: { ts: odots, odo, vid } }) {
        const vehicle = world.vehicleOf(account, vid);
        const fills = account.household.fuellogs.filter((log) => log.vid === vid);
        // The zero stands in when the vehicle has no fill-ups, since the maximum of nothing would
        // be minus infinity. A reading equal to the highest one is accepted.
        const known = Math.max(0, ...fills.map((log) => log.odo));
        if (odo < known) refuse(`At the last fill-up it was ${known} km already.`);
        Object.assign(vehicle, { odots, odo });
        world.changed(account);
        return { odots, odo };
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/fuelLogv2/deletefuellog',
      body: { idx: integer, vid: integer },
      answer({ world, account, body: { idx, vid } }) {
        const { household } = account;
        const log = household.fuellogs.find((one) => one.idx === idx && one.vid === vid);
        if (!log) return refuse('This fill-up was deleted already.', 404);
        household.fuellogs = household.fuellogs.filter((one) => one !== log);
        world.changed(account);
        // The mileage of the next one counts from another full tank now.
        const later = household.fuellogs.filter((one) => one.vid === vid && one.fdt > log.fdt);
        // The answer is a list of one: the next fill-up of this vehicle in time, or null if the
        // deleted one was the last.
        return [later.sort((a, b) => a.fdt - b.fdt)[0] ?? null];
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/fuelLogv2/addfuellog',
      body: {
        ...fill,
        loc_info: optional(
          record({ lat: number, lng: number, ts: integer, address: optional(text) }),
        ),
      },
      answer({ world, account, body }) {
        const { fuellogs } = account.household;
        // Defaults come first, so that what was sent overrides them.
        const sent = { odo: 0, tfull: false, isValidFl: true, ...body };
        // Phones send a log again when they missed the answer; it is stored once.
        const known = fuellogs.find((log) => SENT.every((name) => log[name] === sent[name]));
        if (known) return answerWith(account, known);
        check(world, account, body);
        const log: FuelLog = {
          ...sent,
          idx: world.newId(),
          uid: account.idx,
          fvol: litres(body),
          created: world.now(),
        };
        // The log has to be in the list before answerWith runs, which takes the newest fill-up it
        // finds for this one.
        fuellogs.push(log);
        world.changed(account);
        return answerWith(account, log);
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/fuelLogv2/editfuellog',
      body: { ...fill, idx: integer },
      answer({ world, account, body }) {
        const log = account.household.fuellogs.find(({ idx }) => idx === body.idx);
        if (!log) return refuse('This fill-up was deleted meanwhile.', 404);
        // The log itself is passed along, so that its old reading doesn't count against the new
        // one. A refusal here leaves it unchanged.
        check(world, account, body, log);
        // The volume is worked out again because amount or price may have changed.
        Object.assign(log, body, { fvol: litres(body), edited: world.now() });
        world.changed(account);
        return answerWith(account, log);
      },
    }),
  ],
};
