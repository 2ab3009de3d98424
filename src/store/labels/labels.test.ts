import { beforeEach, expect, it, test } from 'vitest';
import { Realm } from '../Realm';
import { startTestStore } from '../testing';
import { findLabel, getLabelArray, getLang, init, type LabelKey } from '.';
import { defineLabels, type LabelText } from './define';

const label = (en: LabelText, mr = en) => ({ en, hi: en, mr, ta: en, kn: en });
defineLabels({
  WAY: label(['Distance', 'km'], ['अंतर', 'किमी']),
  HELLO: label(['Hello,', '!']),
  PRICE: label(['Price ₹', '']),
  FULL_STOP: label(['राइड:', '।']),
  OWNER: label(['', '’s ride']),
  PLAIN: label('As it is'),
});

beforeEach(() => void startTestStore());

test.each([
  ['WAY', [12], 'Distance 12 km'],
  ['WAY', [0], 'Distance 0 km'],
  ['WAY', [''], 'Distance km'],
  ['WAY', [], 'Distance km'],
  ['WAY', ['x', 'y'], 'Distance x km'],
  ['HELLO', ['rider'], 'Hello, rider!'],
  ['PRICE', [500], 'Price ₹500'],
  ['FULL_STOP', [5], 'राइड: 5।'],
  ['OWNER', ['Asha'], 'Asha’s ride'],
  ['PLAIN', [1], 'As it is'],
  [`it's "no" key`, [], undefined],
  ['toString', [], undefined],
  ['', [], undefined],
])('%s with %j reads "%s"', (key, args, text) => expect(findLabel(key, ...args)).toBe(text));

it('hands out pieces and arguments in turn, each with its blank', () => {
  const pieces = (key: string, ...args: unknown[]) =>
    getLabelArray(key as LabelKey, ...(args as []));
  expect(pieces('WAY', 12)).toEqual([' Distance', ' 12', ' km', '']);
  expect(pieces('HELLO', 'rider')).toEqual([' Hello,', ' rider', '!', '']);
  expect(pieces('PLAIN', 1)).toEqual([]);
  expect(pieces('no key')).toEqual([]);
});

test.each([
  ['3', '3', 'mr', 'अंतर 1 किमी'],
  ['7', '1', 'en', 'Distance 1 km'],
  ['01', '1', 'en', 'Distance 1 km'],
  ['', '1', 'en', 'Distance 1 km'],
  [undefined, '1', 'en', 'Distance 1 km'],
])('the stored language %j is taken for %s', (value, id, code, text) => {
  if (value !== undefined) Realm.write(() => Realm.create('KeyValue', { key: 'alang', value }));
  expect(init()).toBe(id);
  expect([getLang(), getLang(true), findLabel('WAY', 1)]).toEqual([id, code, text]);
  expect(Realm.objectForPrimaryKey('KeyValue', 'alang')?.value).toBe(id);
});
