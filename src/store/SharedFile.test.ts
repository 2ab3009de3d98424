/*
 * Checks the view of the shared file: results are live, and a failed write throws and leaves no
 * trace, unlike Realm.write, which returns false.
 */
import { beforeEach, expect, it } from 'vitest';
import { RealmWrapper } from './SharedFile';
import { startTestStore } from './testing';

const days = () => RealmWrapper.instance.objects('ServerDailyRide');
const marked = () => days().filtered('refresh == true').length;

beforeEach(() => {
  startTestStore();
});

it('marks days that the host wrote, in views that were taken before', () => {
  const kept = days().sorted('sdt', true);
  expect(kept.length).toBe(0);
  RealmWrapper.file.write(() => {
    for (const sdt of [100, 200, 300]) RealmWrapper.file.create('ServerDailyRide', { vid: 1, sdt });
  });
  // The view was taken while the table was empty, yet it shows the new rows, newest first.
  expect(kept.at(0)?.sdt).toBe(300);
  // A new wrapper keeps the same open file, so the three days are still there.
  RealmWrapper.startInstance();
  RealmWrapper.instance.write(() => days().filtered('sdt < $0', 300).update('refresh', true));
  expect(marked()).toBe(2);
});

it('hands a failure to the caller and undoes the transaction', () => {
  RealmWrapper.file.write(() => RealmWrapper.file.create('ServerDailyRide', { vid: 1, sdt: 100 }));
  const failing = () => {
    days().update('refresh', true);
    throw new Error('a mistake');
  };
  expect(() => RealmWrapper.instance.write(failing)).toThrow('a mistake');
  // The day was marked before the error, so 0 shows that the mark was rolled back.
  expect(marked()).toBe(0);
});
