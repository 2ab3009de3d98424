/*
 * Opens the shared and the main file over a map that stands in for the phone's storage, and
 * damages one to see the difference. The shared file is replaced and the loss logged; the main one
 * is refused and left alone.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { provide } from '../base/services';
import type { Fabric } from '../log/Fabric';
import { type SqlJsFile, sqlJsFile } from './engine/sqlJsFile';
import { openSharedFile, openStore } from './open';

/** The files of the phone, by name. */
const files = vi.hoisted(() => new Map<string, SqlJsFile>());
// A name keeps its file between openings until it is removed, so what one opening wrote the next
// can read.
vi.mock('./engine/file', () => ({
  openFile: async (name: string) => {
    if (!files.has(name)) files.set(name, await sqlJsFile());
    return files.get(name);
  },
  removeFile: async (name: string) => files.delete(name),
}));

const logException = vi.fn();
beforeEach(() => {
  files.clear();
  // With a logger present the loss is logged at once, not after a timer.
  provide({ CL: { logException } as unknown as Fabric });
});

const damaged = () => sqlJsFile(new TextEncoder().encode('no database '.repeat(1_000)));

it('puts an empty file in place of a damaged one that the host keeps, and logs it', async () => {
  const shared = await openSharedFile();
  const [name] = files.keys();
  files.set(name!, await damaged());
  const anew = await openSharedFile();
  // `shared` still reads the file that was replaced, so the row must be missing there.
  anew.write(() => anew.create('ServerDailyRide', { vid: 1, sdt: 100 }));
  expect(shared.objects('ServerDailyRide').length).toBe(0);
  expect((await openSharedFile()).objects('ServerDailyRide').length).toBe(1);
  expect(logException).toHaveBeenCalledOnce();
});

it('never gives up the main file', async () => {
  const file = await damaged();
  files.set('default.realm', file);
  await expect(openStore()).rejects.toMatchObject({ fault: 'damaged' });
  expect(files.get('default.realm')).toBe(file);
});
