/*
 * Checks the rules by which the sharing pages choose what to show: which past shares are listed,
 * how a header is put together, how viewers are counted and when a live position is taken. Only
 * the first test needs rows in the store; the others pass plain values to functions and compare
 * the results case by case.
 */
import { expect, it } from 'vitest';
import { Realm, type Values } from '../../../store';
import { PRODUCTS } from '../../../store/constants';
import { startWithVehicle } from '../../../store/testing';
import { isNews } from './LiveShare';
import { viewersBy } from './MyShares';
import { ownShares } from './ownShares';
import { headerOf } from './SharedWithMeView';

const OWN = 7;
const OTHERS = 9;

it('lists past shares of the own vehicles that can be shown, by the kind of the selected one', () => {
  startWithVehicle({ mo: 'Sawai' });
  Realm.write(() => {
    // A span that can be listed; each row below changes it, and all but 'old' and 'new' in a way
    // that rules it out.
    const span = { vid: OWN, uid: 1, live: false, status: 1, tsFr: 100, tsTo: 200 };
    const spans: Partial<Values<'TlLocationShare'>>[] = [
      { tkn: 'old', ts: 1 },
      { tkn: 'new', ts: 2 },
      { tkn: 'live', ts: 3, live: true },
      { tkn: 'others', ts: 4, vid: OTHERS },
      { tkn: 'by others', ts: 4, uid: 2 },
      { tkn: 'timeless', ts: 5, tsFr: null },
    ];
    for (const share of spans) {
      Realm.create('TlLocationShare', { ...span, ...share } as Values<'TlLocationShare'>);
    }
    const ride = { vid: OWN, isa: true, rdy: true };
    Realm.create('Rides', { ...ride, idx: 31, sdt: 500, edt: 600 });
    Realm.create('Rides', { ...ride, idx: 32, sdt: 300, edt: 400 });
    const share = { vid: OWN, uid: 1, live: false, ts: 1 };
    // Ride 33 is not in the store. The span comes from the other two whatever their order: from
    // 300, the start of 32, to 600, the end of 31.
    Realm.create('RideShare', { ...share, tkn: 'rides', rid: [31, 32, 33], rTitle: 'Trip' });
    // None of its rides is known, so there is no span and it is not listed.
    Realm.create('RideShare', { ...share, tkn: 'unknown', rid: [34] });
    Realm.create('RideShare', { ...share, tkn: 'phone', rid: [0], live: true });
  });
  const listed = (prod: number) =>
    ownShares({ prod } as Values<'Bikes'>).map(({ tkn, sBikeMo, from, to }) => [
      ...[tkn, sBikeMo, from, to],
    ]);
  expect(listed(PRODUCTS.TarvoHW)).toEqual([
    ['new', 'Sawai', 100, 200],
    ['old', 'Sawai', 100, 200],
  ]);
  expect(listed(PRODUCTS.TarvoAO)).toEqual([['rides', 'Sawai', 300, 600]]);
});

it('names a shared vehicle by what is known', () => {
  const share = { tkn: 't', vid: OTHERS };
  // The model brings its own space for the registration to follow, hence 'Banas ' where there is
  // none.
  const names = [
    [{ shareUh: 'm', sBikeMo: 'Banas' }, { splitTitle: { title1: 'm', title2: 'Banas ' } }],
    [{ shareUh: 'm' }, { title: 'm' }],
    [{ sBikeMo: 'Banas', sBikeReg: 'RJ14' }, { title: 'Banas RJ14' }],
  ] as const;
  for (const [known, header] of names) expect(headerOf({ ...share, ...known })).toEqual(header);
});

it('counts viewers by the tracker, else by the vehicle, and knows when the last has gone', () => {
  const vehicle = { idx: OWN, did: 70 };
  // A tracker count of 0 gives way to that of the vehicle, so the second case yields 5. Counts
  // that name neither leave the third argument, 3, while no counts at all mean 0.
  const cases = [
    [{ 70: 2, 7: 5 }, 2],
    [{ 70: 0, 7: 5 }, 5],
    [{ 7: 0 }, 0],
    [{ 8: 4 }, 3],
    [undefined, 0],
  ] as const;
  for (const [counts, count] of cases) expect(viewersBy(counts, vehicle, 3)).toBe(count);
});

it('takes a live position unless it only comes late, or is of no use', () => {
  const latest = { ts: 1000 };
  // Against 1000, a point that is 50 older is dropped as late, but one 150 older is taken. A
  // rideid of -2 rules out even a newer one.
  const cases = [
    [{ ts: 1001 }, true],
    [{ ts: 950 }, false],
    [{ ts: 850 }, true],
    [{ ts: 1001, rideid: -2 }, false],
  ] as const;
  for (const [point, isWanted] of cases) expect(isNews(point, latest)).toBe(isWanted);
});
