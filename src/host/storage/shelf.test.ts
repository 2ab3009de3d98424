/*
 * Runs a shelf against a mocked disk, an array that can be told to refuse writes or to fail at
 * everything, and checks what is read meanwhile and what gets to the disk afterwards. The array
 * outlives a shelf, so opening another one plays a restart: it sees what was really written and
 * nothing that the first held in memory. The flags are switched between the calls and reset before
 * each test.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { type Disk, type Entry, openShelf } from './shelf';

/** A disk that can be full, and can fail altogether. */
const disk = vi.hoisted(() => ({
  texts: [] as Entry[],
  isFull: false,
  isBroken: false,
  /** Happens while the disk is written to. */
  meanwhile() {},
}));

vi.mock('./disk', () => ({
  openDisk: (): Disk => {
    // Without an argument a full disk passes: it can still be read and cleared, and just `write`
    // is refused.
    const check = (fails = disk.isBroken) => {
      if (fails) throw new Error('disk error');
    };
    const keep = (isLeft: (entry: Entry) => boolean) => {
      check();
      disk.texts = disk.texts.filter(isLeft);
    };
    return {
      async read(owner, from, to) {
        check();
        const own = disk.texts.filter(([of, at]) => of === owner && at >= from && at < to);
        return own.map(([, at, text]) => [at, text]);
      },
      async write(entries) {
        check(disk.isBroken || disk.isFull);
        // An entry replaces the one with the same owner and place. New ones go to the end, so
        // reading gives no order by place.
        const isNew = ([owner, at]: Entry) => entries.some(([o, a]) => o === owner && a === at);
        disk.texts = [...disk.texts.filter((one) => !isNew(one)), ...entries];
        // The texts are already taken here, but the caller still waits: a change made now meets a
        // write under way.
        disk.meanwhile();
      },
      remove: async (owner, from, to) => keep(([of, at]) => of !== owner || at < from || at >= to),
      clear: async (before) => keep(([, at]) => at >= before),
    };
  },
}));

beforeEach(() => {
  Object.assign(disk, { texts: [], isFull: false, isBroken: false, meanwhile() {} });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});

const all = (shelf = openShelf('test'), owner = 'a') => shelf.read(owner, 0, 9);

it('keeps what was there when the disk is full, and writes the rest once there is room', async () => {
  const shelf = openShelf('test');
  await shelf.write([
    ['a', 1, 'first'],
    ['a', 3, 'third'],
  ]);
  disk.isFull = true;
  await Promise.all([shelf.write([['a', 2, 'second']]), shelf.write([['b', 2, 'other']])]);
  await shelf.write([['a', 3, 'changed']]);
  expect(await all(shelf)).toEqual(['first', 'second', 'changed']);
  expect(await shelf.read('a', 2, 3)).toEqual(['second']);
  // Removing works on a full disk. It takes `first` away there, while `second` and `changed` are
  // still refused and stay in memory.
  await shelf.remove('a', 1, 2);
  expect(await all(shelf)).toEqual(['second', 'changed']);
  // After a restart now, the changes would be lost.
  expect(await all()).toEqual(['third']);

  disk.isFull = false;
  await shelf.write([['b', 4, 'last']]);
  expect([await all(), await all(undefined, 'b')]).toEqual([
    ['second', 'changed'],
    ['other', 'last'],
  ]);
});

it('takes nothing for gone while the disk fails, and removes later what was to go', async () => {
  const shelf = openShelf('test');
  await shelf.write([
    ['a', 1, 'first'],
    ['a', 2, 'second'],
  ]);
  disk.isBroken = true;
  // The write above has shown that the disk works, so a failed read rejects instead of looking
  // like an empty shelf.
  await expect(all(shelf)).rejects.toThrow('disk error');
  await shelf.remove('a', 1, 2);
  await shelf.write([['a', 1, 'anew']]);
  await expect(shelf.clear(1)).rejects.toThrow('disk error');
  disk.isBroken = false;
  expect(await all(shelf)).toEqual(['anew', 'second']);
  // The late removal of place 1 has to run before `anew` is written there, or it would delete the
  // new text.
  await shelf.write([['a', 3, 'third']]);
  expect(await all()).toEqual(['anew', 'second', 'third']);
});

it('keeps what is put in place of something that was refused and then removed', async () => {
  const shelf = openShelf('test');
  disk.isFull = true;
  await shelf.write([['a', 1, 'first']]);
  disk.isFull = false;
  disk.meanwhile = () => {
    disk.meanwhile = () => {};
    shelf.remove('a');
    shelf.write([['a', 1, 'anew']]);
  };
  // While `other` is written, `first` waits for its second try. By then `anew` has its place, so
  // `first` is skipped, and `anew` is written after the removal, in its own turn.
  await shelf.write([['b', 1, 'other']]);
  await shelf.write([['b', 2, 'last']]);
  expect(await all()).toEqual(['anew']);
});

it('has a part of what can be had again while the disk fails', async () => {
  const shelf = openShelf('test', { isReplaceable: true });
  await shelf.write([['a', 1, 'first']]);
  disk.isBroken = true;
  await shelf.write([['a', 2, 'second']]);
  // `first` lies on the failing disk, so memory alone answers.
  expect(await all(shelf)).toEqual(['second']);
  disk.isBroken = false;
  expect(await all(shelf)).toEqual(['first', 'second']);
});

it('goes on in memory where the disk has never worked', async () => {
  disk.isBroken = true;
  const shelf = openShelf('test');
  await shelf.write([['a', 1, 'first']]);
  expect(await all(shelf)).toEqual(['first']);
});
