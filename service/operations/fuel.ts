import type { Account } from '../accounts';
import type { FuelLog } from '../data/records';
import type { Feature } from '../kit/feature';
import { flag, integer, number, optional, record, text, type Values } from '../kit/fields';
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
  if (log.fdt > world.now() + 60_000) refuse('A fill-up can’t lie in the future.');
  for (const other of account.household.fuellogs) {
    if (other === own || other.vid !== log.vid || !log.odo || other.fdt === log.fdt) continue;
    if (other.fdt < log.fdt ? other.odo >= log.odo : other.odo <= log.odo) {
      refuse(`The odometer doesn’t fit the fill-up at ${other.odo} km.`);
    }
  }
}

const litres = ({ fcost, frate }: { fcost: number; frate: number }) =>
  Number((fcost / frate).toFixed(2));

export const fuel: Feature = {
  operations: [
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
        const sent = { odo: 0, tfull: false, isValidFl: true, ...body };
        // Phones send a log again when they missed the answer; it is stored once.
        const known = fuellogs.find((log) => SENT.every((name) => log[name] === sent[name]));
        if (known) return known;
        check(world, account, body);
        const log: FuelLog = {
          ...sent,
          idx: world.newId(),
          uid: account.idx,
          fvol: litres(body),
          created: world.now(),
        };
        fuellogs.push(log);
        world.changed(account);
        return log;
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/fuelLogv2/editfuellog',
      body: { ...fill, idx: integer },
      answer({ world, account, body }) {
        const log = account.household.fuellogs.find(({ idx }) => idx === body.idx);
        if (!log) return refuse('This fill-up was deleted meanwhile.', 404);
        check(world, account, body, log);
        Object.assign(log, body, { fvol: litres(body), edited: world.now() });
        world.changed(account);
        return log;
      },
    }),
  ],
};
