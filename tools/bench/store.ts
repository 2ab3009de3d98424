/**
 * Gives this store, TinyBase and SQLite the same work, in memory and in one process, and prints what
 * each of them takes, and how many times as much as this store.
 */
import v8 from 'node:v8';
import vm from 'node:vm';
import type { Contestant, ContestantKind, List } from './contestant';
import { own } from './own';
import { DAY, makeRides, RIDES_A_DAY, randomNumbers, START, VEHICLES } from './rides';
import { sqlite } from './sqlite';
import { tinyBase } from './tinybase';

const ROUNDS = 12;
/** An application opens its file once; the machine's code for reading rows suits a few openings. */
const OPENINGS = 3;
const RIDES = 10_000;
const MANY = 100_000;

const kinds = [own, tinyBase, sqlite];

v8.setFlagsFromString('--expose-gc');
const collectGarbage: () => void = vm.runInNewContext('gc');

/** By task and contestant, what each round took. */
const measured = new Map<string, Map<string, number[]>>();
/** What the first contestant read in a task: the others have to read the same. */
const outcomes = new Map<string, number>();

function note(task: string, kind: ContestantKind, amount: number, outcome: number): void {
  const expected = outcomes.get(task) ?? outcome;
  outcomes.set(task, expected);
  // Sums differ a little, as this store keeps distances in 32 bits.
  if (Math.abs(outcome - expected) > 1e-6 * Math.abs(expected)) {
    throw new Error(`${kind.name} read ${outcome} in "${task}", and not ${expected}`);
  }
  const byKind = measured.get(task) ?? new Map<string, number[]>();
  measured.set(task, byKind.set(kind.name, [...(byKind.get(kind.name) ?? []), amount]));
}

async function time(task: string, kind: ContestantKind, work: () => number | Promise<number>) {
  const start = performance.now();
  const outcome = await work();
  note(task, kind, performance.now() - start, outcome);
}

type Random = ReturnType<typeof randomNumbers>;
const anyRide = (random: Random) => 1 + random(RIDES);
const anyVehicle = (random: Random) => 1 + random(VEHICLES);
const anyDay = (random: Random) => START + random(RIDES / RIDES_A_DAY) * DAY;

/** Adds up what is read, so that nothing is left out and all can be seen to do the same. */
function repeat(times: number, read: (random: Random) => number): number {
  const random = randomNumbers(3);
  let sum = 0;
  for (let i = 0; i < times; i++) sum += read(random);
  return sum;
}

const readings: Record<string, (contestant: Contestant, list: List) => number> = {
  '10,000 reads by key': (contestant) =>
    repeat(10_000, (random) => contestant.readByKey(anyRide(random))),
  '1,000 conditions on an indexed field': (contestant) =>
    repeat(1_000, (random) => {
      const day = anyDay(random);
      return contestant.distanceBetween(day, day + DAY);
    }),
  '1,000 conditions on a plain field': (contestant) =>
    repeat(1_000, (random) => contestant.distanceOf(anyVehicle(random))),
  '1,000 changes, a live list read after each': (contestant, list) =>
    repeat(1_000, (random) => {
      const sdt = anyDay(random) + random(DAY);
      contestant.change(anyRide(random), { vid: anyVehicle(random), sdt, dst: random(40_000) });
      return list.read();
    }),
};

const known = makeRides(RIDES);
/** Half of these take the place of known ones. */
const refreshed = makeRides(RIDES, RIDES / 2 + 1, 2);

async function usedMemory(): Promise<number> {
  // Buffers are given back some time after the collection.
  for (let i = 0; i < 3; i++) {
    collectGarbage();
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
  const { heapUsed, external } = process.memoryUsage();
  return heapUsed + external;
}

async function playOpening(kind: ContestantKind, content: unknown): Promise<void> {
  const opened: Contestant[] = [];
  await time('100,000 rides opened and read', kind, async () => {
    opened.push(await kind.open(content));
    return opened[0]!.readAll();
  });
  opened[0]!.close?.();
}

async function playHolding(kind: ContestantKind, content: unknown): Promise<void> {
  const before = await usedMemory();
  const contestant = await kind.open(content);
  const sum = contestant.readAll();
  note('memory held by 100,000 rides', kind, (await usedMemory()) - before, sum);
  contestant.readAll();
  contestant.close?.();
}

async function playUpsert(kind: ContestantKind): Promise<void> {
  const contestant = await kind.open();
  contestant.upsert(known);
  await time('10,000 rides upserted in one transaction', kind, () => {
    contestant.upsert(refreshed);
    return 0;
  });
}

async function playReadings(kind: ContestantKind, contestant: Contestant, list: List) {
  contestant.upsert(known);
  for (const [task, read] of Object.entries(readings)) {
    await time(task, kind, () => read(contestant, list));
  }
}

const contents = new Map<ContestantKind, unknown>();
for (const kind of kinds) contents.set(kind, await kind.fileWith(makeRides(MANY)));
for (let round = 0; round < OPENINGS; round++) {
  for (const [kind, content] of contents) {
    collectGarbage();
    await playOpening(kind, content);
  }
}
for (const [kind, content] of contents) await playHolding(kind, content);
contents.clear();

for (const kind of kinds) {
  collectGarbage();
  for (let round = 0; round < ROUNDS; round++) await playUpsert(kind);
  const contestant = await kind.open();
  const list = contestant.list(1);
  collectGarbage();
  for (let round = 0; round < ROUNDS; round++) await playReadings(kind, contestant, list);
}

/** The median of the later rounds; in the earlier ones the machine's code warms up. */
function median(amounts: readonly number[]): number {
  const later = amounts.slice(amounts.length / 2).sort((a, b) => a - b);
  return later[Math.floor((later.length - 1) / 2)]!;
}

const row = (task: string, amounts: string[]) =>
  console.log(task.padEnd(46), ...amounts.map((amount) => amount.padStart(14)));

row(
  '',
  kinds.map(({ name }) => name),
);
for (const [task, byKind] of measured) {
  const [least, ...others] = kinds.map(({ name }) => median(byKind.get(name)!));
  const amount = task.startsWith('memory')
    ? `${(least! / 1e6).toFixed(1)} MB`
    : `${least!.toFixed(1)} ms`;
  row(task, [amount, ...others.map((other) => `× ${(other / least!).toFixed(1)}`)]);
}
