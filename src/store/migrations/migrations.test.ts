/*
 * Takes rows in the form of an older version through the upgrade steps and checks what comes out.
 * `upgraded` writes them under that version's schema, closes the file and opens it again with
 * `schemas` and `upgrades`. An expected value is therefore the result of the steps from that
 * version up to the present, not of one step alone. Two tests use no rows: they compare the last
 * configuration, and the revision, with the present tables.
 */
import { createHash } from 'node:crypto';
import { expect, it } from 'vitest';
import { settings } from '../../base/settings';
import { open } from '../engine/open';
import { sqlJsFile } from '../engine/sqlJsFile';
import type { NewData } from '../engine/upgrade';
import { schema } from '../tables';
import { configurations, schemas, upgrades } from '.';

type Data = Record<string, readonly Record<string, unknown>[]>;

/** Writes a file as an old version would have, and opens it at the present one. */
async function upgraded(version: number, data: Data) {
  const file = await sqlJsFile();
  // Configurations count from version 1, so version 24 finds its schema at index 23. Version 0
  // shares the first one, as max(0, 1) - 1 is 0.
  const old = await open(
    { schema: configurations[Math.max(version, 1) - 1]!.schema, version },
    file,
  );
  old.write(() => {
    for (const [table, rows] of Object.entries(data)) {
      for (const row of rows) (old as unknown as NewData).create(table, row);
    }
  });
  // The second opening gets the same file object, so the old database must be done with it first.
  await old.close();
  return open({ ...schemas, steps: upgrades }, file);
}

/**
 * These rows refer to each other: `did` 5 is the `idx` of the device, and 7 is the vehicle that
 * the tests expect to find in `vid`.
 */
const bike = { idx: 7, uid: 1, typ: 2, prod: 1, did: 5 };
const device = { idx: 5, vid: 0, imei: 1 };
const user = { idx: 1, uh: 'asha', fn: 'Asha', cmob: '', isCurr: true };
const contact = { idx: 1, nm: 'Ravi', cmob: '', vid: 7, ctrName: '' };
const notification = { idx: 1, uid: 1, h: '', ir: false, msg: '', dc: 0, t: 0, c: 0, vid: 0 };
const stats = { top: 60, avs: 0, dis: 30_000, ang: 0, ts: 100, dur: 1800, rc: 0, vid: 0 };

it('ends with the present tables', () => {
  expect(configurations.at(-1)?.schema).toEqual(schema);
});

// Even a field that only changes its place gives another digest. A new digest alone would make
// this pass again, so the revision beside it has to be raised by hand.
it('raises the revision with each change to the tables, or older builds would drop the new', () => {
  const tables = createHash('md5').update(JSON.stringify(schema)).digest('hex');
  expect([schemas.revision, tables]).toEqual([3, 'ade844b37bab651fe284247e016a4389']);
});

it('gives all that the first versions kept to their one vehicle', async () => {
  // Without the `Device` row `moveToVehicle` returns at once and moves nothing. Both rides have
  // `ts` 100, so with vehicle 7 both would get the key `7_100`.
  const data = {
    Device: [device],
    User: [user],
    Rides: [{ idx: 1, vid: 0 }],
    EmergencyContact: [contact],
    Notification: [notification],
    Stats: [
      { ...stats, vid_ts: 'a' },
      { ...stats, vid_ts: 'b' },
    ],
  };
  // Without a bike `theVehicle` falls back to -1.
  for (const [bikes, vid] of [
    [[], -1],
    [[bike], 7],
  ] as const) {
    const database = await upgraded(1, { ...data, Bikes: bikes });
    const vids = (['Device', 'Rides', 'EmergencyContact', 'Notification', 'Stats'] as const).map(
      (table) => database.objects(table).map((row) => row.vid),
    );
    expect(vids).toEqual([[vid], [vid], [vid], [vid], [vid, vid]]);
    expect(database.objects('User').at(0)?.selVeh).toBe(vid);
    // Both rides stay, although they began at the same time.
    expect(database.objects('Stats').map((ride) => ride.vid_ts)).toEqual([`${vid}_100`, 'b']);
  }
});

it('computes speeds, also of rides that took no time', async () => {
  const rides = [
    { ...stats, vid_ts: 'a' },
    { ...stats, vid_ts: 'b', dur: 0 },
  ];
  const database = await upgraded(0, { Stats: rides });
  // 30,000 m in 1800 s are 30 km in half an hour, hence 60. With a duration of 0 the division
  // would give Infinity, so the step stores 0.
  expect(database.objects('Stats').map(({ avs }) => avs)).toEqual([60, 0]);
});

const seen = { devid: 5, lat: 26.9, lng: 75.8, spd: 0, hepe: 5, ts: 100, ang: 12 };

// In the last case the records are tried from the newest down: 300 has no position and is refused,
// 200 is stored, and 100 comes too late because the vehicle has its row. The null is dropped
// before sorting, and the record without a time counts as 0.
it.each([
  ['nothing that is no list', '{"devid": 5', []],
  [
    'none of an unknown device',
    JSON.stringify([
      { ...seen, devid: 6 },
      { ...seen, devid: null },
    ]),
    [],
  ],
  [
    'the newest that is whole',
    JSON.stringify([seen, null, { devid: 5 }, { ...seen, ts: 200 }, { devid: 5, ts: 300 }]),
    [200],
  ],
])('takes from the old last positions %s', async (_, value, times) => {
  // The second bike has no device. Were it not filtered out, the record with `devid` null would be
  // taken for its position.
  const bikes = [bike, { ...bike, idx: 8, did: null }];
  const database = await upgraded(8, {
    Bikes: bikes,
    Device: [device],
    KeyValue: [{ key: 'LastSeen', value }],
  });
  const rows = database.objects('LastSeen').map(({ vid, ts }) => ({ vid, ts }));
  expect(rows).toEqual(times.map((ts) => ({ vid: 7, ts })));
  // A later step learns from the same record that the device is calibrated.
  expect(database.objects('Device').at(0)?.clbd).toBe(times.length ? true : null);
});

it('carries numbers without a calling code through all versions', async () => {
  // `mob` becomes `cmob` with +91 in front. The second contact has no `mob`, so its `cmob` must
  // stay as it is.
  const database = await upgraded(6, {
    User: [{ ...user, mob: '98', selVeh: 7 }],
    Bikes: [bike],
    EmergencyContact: [
      { ...contact, mob: '99' },
      { ...contact, idx: 2, cmob: '+9197' },
    ],
    Rides: [{ idx: 1, vid: 7 }],
  });
  expect(database.objects('User').at(0)).toMatchObject({
    cmob: '+9198',
    ctrName: 'india',
    selFuelVeh: 7,
  });
  expect(database.objects('EmergencyContact').map(({ cmob }) => cmob)).toEqual(['+9199', '+9197']);
  // The bike was written with `typ` 2; the step sets 1 for all bikes, whatever they had.
  expect(database.objects('Bikes').at(0)).toMatchObject({ typ: 1, rly: true, ctrName: 'india' });
  expect(database.objects('Rides').at(0)?.visible).toBe(true);
});

it('turns a shared ride into a list, and 0 into a live share', async () => {
  const share = { vid: 7, uid: 1, shareUh: 'ravi', status: 1, ts: 1 };
  const shares = [
    { ...share, tkn: 'a', rid: 0 },
    { ...share, tkn: 'b', rid: 7 },
  ];
  const database = await upgraded(24, { RideShare: shares, SharedWithMe: shares });
  const own = database.objects('RideShare').map(({ rid, live }) => ({ rid, live }));
  expect(own).toEqual([
    { rid: [0], live: true },
    { rid: [7], live: false },
  ]);
  // Only `RideShare` gets `live`; here the 0 just becomes a list like other ids.
  expect(database.objects('SharedWithMe').map(({ rid }) => rid)).toEqual([[0], [7]]);
});

/**
 * The step cuts at `serverHosts.imageHost`, so the first case holds only while that is this same
 * host.
 */
const { imageHost } = settings.releaseHosts;
it.each([
  [`https://${imageHost}/user/1.png`, '/user/1.png'],
  ['https://elsewhere.example/1.png', 'https://elsewhere.example/1.png'],
  [null, null],
])('stores the picture %s as %s', async (dp, path) => {
  const database = await upgraded(37, { User: [{ ...user, dp }] });
  expect(database.objects('User').at(0)?.dp).toBe(path);
});
