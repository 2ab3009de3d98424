import { beforeEach, expect, it } from 'vitest';
import { Realm } from '../../store';
import { startWithoutServers } from '../../testing';
import { hiddenIn } from './Card';
import { billCards, personalCards, vehicleCards } from './cards';

beforeEach(() => startWithoutServers());

const add = (idx: number, type: number, more = {}) =>
  Realm.write(() =>
    Realm.create('Documents', {
      idx,
      cdt: 1,
      type,
      docNm: `Paper ${idx}`,
      files: ['a.pdf'],
      thumbnails: [],
      reminder: {},
      ...more,
    }),
  );
const addBill = (idx: number, type: number, vid: number) =>
  Realm.write(() =>
    Realm.create('Bills', {
      idx,
      cdt: 1,
      type,
      vid,
      title: '',
      billDt: 1,
      billAmt: 1,
      files: [],
      reminder: {},
    }),
  );

it('keeps a place for the licence and for one other paper, before all others', () => {
  const cards = () => personalCards(Realm.objects('Documents')).map(({ type, idx }) => [type, idx]);
  expect(cards()).toEqual([
    [101, undefined],
    [500, undefined],
  ]);
  add(1, 500);
  add(2, 500);
  add(3, 101);
  add(4, 101);
  add(5, 500, { vid: 7 });
  expect(cards()).toEqual([
    [101, 3],
    [500, 1],
    [500, 2],
    [101, 4],
  ]);
});

it('finds a vehicle’s documents, drawn or not, and counts its bills', () => {
  add(1, 202, { vid: 7 });
  add(2, 202, { vid: 7 });
  add(3, 203, { vid: 8 });
  const cards = vehicleCards(Realm.objects('Documents'), 7);
  expect(cards.map(({ type, idx, img }) => [type, idx, img])).toEqual([
    [201, undefined, undefined],
    [202, 2, undefined],
    [203, undefined, undefined],
  ]);
  addBill(1, 1, 7);
  addBill(2, 1, 7);
  addBill(3, 2, 8);
  expect(billCards(Realm.objects('Bills'), 7).map(({ count }) => count)).toEqual([2, 0]);
});

it('gives the last tile of a collage to what has none', () => {
  expect([2, 4, 5, 9].map(hiddenIn)).toEqual([0, 0, 2, 6]);
});
