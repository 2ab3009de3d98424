/** Adds up ten years of a vehicle's days, as they are stored and as plain records in arrays. */
import { EventEmitter } from '../../../src/base/bus';
import { provide } from '../../../src/base/services';
import { Fabric } from '../../../src/log';
import { Stats } from '../../../src/stats';
import { Realm } from '../../../src/store';
import { startTestStore } from '../../../src/store/testing';

const YEARS = 10;
const VEHICLES = [1, 2, 3];
const FILL_EVERY = 14;
const KINDS = ['HARSH_ACCELERATION', 'SUDDEN_BRAKE', 'SHARP_TURN', 'OVERSPEED'] as const;

const begin = new Date(new Date().getFullYear() - YEARS, 0).getTime();
const whole = { frTs: 0, toTs: Date.now() };

/**
 * Ten times 365 days leave out the leap days, so the last one still lies before this year. The
 * rows run by day and then by vehicle, oldest first, and `addUp` relies on that order.
 */
const days = Array.from({ length: YEARS * 365 }, (_, i) =>
  VEHICLES.map((vid) => {
    // Counting in calendar days keeps each one at local midnight, also where clocks change. For i
    // = 31 this is day 32 of January, so 1 February.
    const ts = new Date(begin).setDate(i + 1);
    return {
      vid,
      ts,
      vid_ts: `${vid}_${ts}`,
      dst: 5000 + ((i * 977) % 30_000),
      dur: 600 + ((i * 37) % 3600),
      tps: 40 + (i % 45),
      mang: i % 44,
      rideScore: i % 6 ? 50 + (i % 50) : 0,
      rideScoreCounts: { SUDDEN_BRAKE: i % 3, SHARP_TURN: i % 2 },
    };
  }),
).flat();
/**
 * With 3 vehicles a fill comes where the index modulo 42 is below 3: for each vehicle on days 0,
 * 14, 28 and so on. Day 0 matters, since `addUp` needs a price from the start.
 */
const fills = days
  .filter((_, i) => i % (FILL_EVERY * VEHICLES.length) < VEHICLES.length)
  .map(({ vid, ts }, idx) => ({
    idx,
    vid,
    uid: 1,
    fdt: ts,
    fcost: 1000,
    frate: 100 + (idx % 7),
    created: ts,
  }));

/** The same figures by hand. */
function addUp(vid: number) {
  const own = days.filter((day) => day.vid === vid && day.ts < whole.toTs);
  const prices = fills.filter((fill) => fill.vid === vid);
  const total = {
    distance: 0,
    duration: 0,
    topSpeed: 0,
    litres: 0,
    rupees: 0,
    score: 0,
    counts: {},
  };
  const counts: Record<string, number> = {};
  let judged = 0;
  let at = 0;
  let metres = 0;
  // Prices the metres gathered since the last call at the rate of the current fill. The 40 km a
  // litre are the `mlg` of the stored vehicles: 80,000 metres make 2 litres.
  const burn = () => {
    const litres = metres / 1000 / 40;
    total.litres += litres;
    total.rupees += Math.round(litres * prices[at]!.frate);
    metres = 0;
  };
  for (const day of own) {
    // A fill counts from its own day on, so what was driven before is priced first, at the old
    // rate.
    while (prices[at + 1] && prices[at + 1]!.fdt <= day.ts) {
      burn();
      at++;
    }
    metres += day.dst;
    total.distance += day.dst;
    total.duration += day.dur;
    total.topSpeed = Math.max(total.topSpeed, day.tps);
    if (day.rideScore) {
      total.score += day.rideScore;
      judged++;
    }
    const events: Readonly<Record<string, number>> = day.rideScoreCounts;
    for (const kind of KINDS) counts[kind] = (counts[kind] ?? 0) + (events[kind] ?? 0);
  }
  // The metres since the last fill are still without a price.
  burn();
  // Days without a score, here each sixth, do not lower the average.
  total.score /= judged;
  return { ...total, counts };
}

startTestStore();
provide({ EE: new EventEmitter(), CL: new Fabric() });
Realm.write(() => {
  Realm.create('User', { idx: 1, uh: 'u', fn: 'U', cmob: '+91', isCurr: true, selVeh: 1 });
  for (const idx of VEHICLES)
    Realm.create('Bikes', { idx, uid: 1, typ: 1, prod: 1, did: 9, mlg: 40 });
  for (const day of days) Realm.create('DailyRides', day);
  for (const fill of fills) Realm.create('FuelLogs', fill);
});
Stats.startInstance().setSelVeh();
const vehicle = Stats.instance.vehicle!;

const RUNS = 60;
/** The quickest of many runs: what else the machine does only makes them slower. */
function time(work: () => unknown): number {
  let best = Number.POSITIVE_INFINITY;
  for (let i = 0; i < RUNS; i++) {
    const start = performance.now();
    // Ten runs between two readings of the clock make its coarse steps matter less.
    for (let run = 0; run < 10; run++) work();
    best = Math.min(best, (performance.now() - start) / 10);
  }
  return best;
}

/** Milliseconds for all figures of ten years. */
function measure() {
  const ours = Stats.instance.totals(vehicle, whole);
  const theirs = addUp(vehicle.idx);
  // Guards against timing two sums that differ: distances may be 100 km apart and litres 1 per
  // cent. A figure that is not a number fails as well, since comparisons with it are false.
  const isSame =
    Math.abs(ours.distance - theirs.distance) < 1e5 &&
    Math.abs(ours.fuelConsumptionInLts / theirs.litres - 1) < 0.01 &&
    ours.rideScoreCounts.SHARP_TURN > 0;
  if (!isSame) throw new Error(`${JSON.stringify(ours)} is not ${JSON.stringify(theirs)}`);
  return {
    loop: time(() => addUp(vehicle.idx)),
    sums: time(() => Stats.instance.totals(vehicle, whole)),
  };
}

// The page has to offer this as a global, because names inside a bundle cannot be reached from
// outside.
Object.assign(window, { measure });
