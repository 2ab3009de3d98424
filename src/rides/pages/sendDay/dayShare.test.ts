/*
 * Checks which of the stored shares shareOf finds for a span of time, and that the rule for today
 * differs from the one for earlier days.
 */
import { expect, it } from 'vitest';
import { getDayStartTS } from '../../../base/time/boundaries';
import { Realm } from '../../../store';
import { startWithVehicle } from '../../../store/testing';
import { shareOf } from './dayShare';

const VID = 7;
const today = getDayStartTS() / 1000 + 60;
const yesterday = today - 86_400;

it('knows a day that is shared, and today also after the vehicle has driven on', () => {
  startWithVehicle();
  Realm.write(() => {
    const share = { vid: VID, uid: 1, live: false, status: 1, ts: 1 };
    for (const [tkn, tsFr, tsTo] of [
      ['past', yesterday, yesterday + 100],
      ['earlier', today, today + 100],
      ['later', today, today + 200],
      ['evening', today + 500, today + 600],
    ] as const) {
      Realm.create('TlLocationShare', { ...share, tkn, tsFr, tsTo });
    }
  });
  const vehicle = Realm.objects('Bikes').toJSON()[0]!;
  // Start, length in seconds and the expected share. After 300 seconds of today, the share that
  // ends at 200 goes before the one at 100; yesterday needs the exact end.
  const shared = [
    [yesterday, 100, 'past'],
    [yesterday, 300, undefined],
    [today, 300, 'later'],
    [today, 150, 'earlier'],
    [today, 50, undefined],
    [today + 1, 300, undefined],
  ] as const;
  for (const [from, seconds, tkn] of shared) {
    expect(shareOf({ vehicle, from, to: from + seconds, rides: [] })?.tkn).toBe(tkn);
  }
});
