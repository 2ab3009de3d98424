import type { Database } from 'sql.js';
import { expect, it, vi } from 'vitest';

const files = vi.hoisted(() => new Map<string, Database>());
vi.mock('expo-sqlite', async () => (await import('./testing')).sqliteInMemory(files));

const { openDisk } = await vi.importActual<typeof import('./disk')>('./disk.ts');

const kept: [place: number, text: string][] = [[1, 'one']];

it.each([
  ['file is not a database', []],
  ['database disk image is malformed', []],
  // Its first page is whole, where its table is named.
  ['SELECT: database disk image is malformed', []],
  ['database is locked', kept],
  ['database or disk is full', kept],
  ['disk I/O error', kept],
])('replaces a file only when it can never be read again: %s', async (fault, left) => {
  files.clear();
  await openDisk('test')!.write([['a', 1, 'one']]);
  const file = vi.spyOn(files.get('test.db')!, 'exec').mockImplementation((sql) => {
    if (fault.startsWith('SELECT') && !sql.startsWith('SELECT')) return [];
    throw new Error(fault);
  });
  const disk = openDisk('test')!;
  await disk.read('a', 0, 9).catch(() => {});
  file.mockRestore();
  expect(await disk.read('a', 0, 9)).toEqual(left);
  await disk.write([['a', 2, 'two']]);
  expect(await disk.read('a', 2, 9)).toEqual([[2, 'two']]);
});
