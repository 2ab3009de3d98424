import { expect, it, vi } from 'vitest';
import { remembered } from './remembered';
import type { Disk } from './shelf';

const END = Number.MAX_SAFE_INTEGER;

it('reads an owner’s texts once, and hands on only what changes them', async () => {
  const disk = {
    read: vi.fn<Disk['read']>(async (owner) => (owner === 'a' ? [[1, 'one']] : [])),
    write: vi.fn<Disk['write']>(async () => {}),
    remove: vi.fn<Disk['remove']>(async () => {}),
    clear: vi.fn<Disk['clear']>(async () => {}),
  };
  const { read, write, remove, clear } = remembered(disk);
  disk.read.mockRejectedValueOnce(new Error('disk error'));
  await expect(read('a', 0, END)).rejects.toThrow('disk error');
  await Promise.all([
    read('a', 0, END),
    write([
      ['a', 1, 'one'],
      ['a', 2, 'two'],
    ]),
  ]);
  expect(disk.write.mock.calls).toEqual([[[['a', 2, 'two']]]]);
  expect(disk.read).toHaveBeenCalledTimes(2);

  // What the disk refuses is not taken for kept.
  disk.write.mockRejectedValueOnce(new Error('full'));
  await expect(write([['a', 2, 'new']])).rejects.toThrow('full');
  disk.remove.mockRejectedValueOnce(new Error('disk error'));
  await expect(remove('a', 1, 2)).rejects.toThrow('disk error');
  expect(await read('a', 0, END)).toEqual([
    [1, 'one'],
    [2, 'two'],
  ]);
  await remove('a', 1, 2);
  await remove('a', 1, 2);
  expect(disk.remove).toHaveBeenCalledTimes(2);
  expect(await read('a', 0, END)).toEqual([[2, 'two']]);

  await clear(2);
  await read('a', 0, END);
  expect(disk.read).toHaveBeenCalledTimes(3);
});
