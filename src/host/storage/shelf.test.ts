import { expect, it, vi } from 'vitest';
import { openShelf, type Shelf } from './shelf';

vi.mock('./disk', () => ({
  openDisk: (): Shelf => ({
    read: async () => [],
    write: () => Promise.reject(new Error('disk full')),
    remove: async () => {},
    clear: async () => {},
  }),
}));

it('goes on in memory when the disk is full', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const shelf = openShelf('test');
  await Promise.all([shelf.write([['a', 2, 'second']]), shelf.write([['b', 2, 'other']])]);
  await shelf.write([
    ['a', 1, 'first'],
    ['a', 3, 'third'],
  ]);
  expect(await shelf.read('a', 1, 3)).toEqual(['first', 'second']);
  await shelf.clear(2);
  expect(await shelf.read('a', 0, 9)).toEqual(['second', 'third']);
  expect(await shelf.read('b', 0, 9)).toEqual(['other']);
});
