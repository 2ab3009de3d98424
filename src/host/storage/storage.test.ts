/*
 * Checks that a key which a full phone fails to delete reads as null, and has a value again once a
 * later `set` succeeds. The key-value store is a map that throws on changes while `isFull` is set.
 */
import { expect, it, vi } from 'vitest';

const phone = vi.hoisted(() => ({ isFull: false, texts: new Map<string, string>() }));
const refuse = () => {
  if (phone.isFull) throw new Error('database or disk is full');
};
vi.mock('./damaged', () => ({ dropDamaged() {} }));
vi.mock('expo-sqlite/kv-store', () => ({
  default: {
    getItemSync: (key: string) => phone.texts.get(key) ?? null,
    setItemSync(key: string, text: string) {
      refuse();
      phone.texts.set(key, text);
    },
    removeItemSync(key: string) {
      refuse();
      phone.texts.delete(key);
    },
  },
}));

const { storage } = await vi.importActual<typeof import('./storage')>('./storage.ts');

it('has nothing any more of what a full phone could not delete, until it is kept anew', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  storage.set('share', '7');
  phone.isFull = true;
  storage.remove('share');
  // A refused `set` must leave the key gone: the old `7` is still in the map and would show again.
  expect(() => storage.set('share', '8')).toThrow('full');
  expect(storage.get('share')).toBeNull();
  phone.isFull = false;
  storage.set('share', '9');
  expect(storage.get('share')).toBe('9');
});
