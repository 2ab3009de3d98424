import { expect, it } from 'vitest';
import { discounted, discountOn } from '../prices';
import { addressText, EMPTY, itemText, mistakeIn, planDetailsIn } from './rules';

it.each([
  [1999, 10, 200, 1799],
  [1995, 10, 200, 1795],
  [3499, 0, 0, 3499],
])('%d less %d%% is rounded once', (price, percent, off, left) => {
  expect([discountOn(price, percent), discounted(price, percent)]).toEqual([off, left]);
});

const details = { cardId: 5, planId: 'year', planName: 'Tarvo Wisp', price: 2999 };

it('takes a purchase only whole, and says what is bought', () => {
  const given = Object.freeze({ ...details, price: '2999', months: '12', hwtyp: 'x' });
  expect(planDetailsIn(given)).toEqual({ ...details, months: 12 });
  const { price: _price, ...half } = details;
  expect([planDetailsIn({}), planDetailsIn(half)]).toEqual([undefined, undefined]);
  expect([
    itemText({ ...details, months: 1 }),
    itemText({ ...details, planId: 2, subEnum: { 1: 6, 2: 24 } }),
    itemText(details),
  ]).toEqual(['Tarvo Wisp + 1 month of data', 'Tarvo Wisp + 24 months of data', 'Tarvo Wisp']);
});

const address = {
  ...EMPTY,
  ...{ name: 'Aarav', mobile: '5555500001', line: '12 Gol Bagh', landmark: 'Clock tower' },
  ...{ sname: 'Rajasthan', cname: 'Jaipur', pin: '302001' },
};

it.each([
  ['nothing', {}, undefined],
  ['the landmark', { landmark: '' }, 'FORM_LANDMARK_ERROR'],
  ['the name before the city', { name: '', cname: '' }, 'FORM_NAME_ERROR'],
  ['a short number before the landmark', { landmark: '', mobile: '555' }, 'FORM_MOBILE_LENGTH'],
  ['a short PIN before all', { name: '', mobile: '555', pin: '30200' }, 'FORM_PIN_LENGTH'],
])('misses %s in an address', (_what, change, message) => {
  expect(mistakeIn({ ...address, ...change })?.message).toBe(message);
});

it('writes an address without what it lacks', () => {
  const { landmark: _landmark, ...saved } = { ...address, idx: 1, sname: '' };
  expect(addressText(saved)).toBe('12 Gol Bagh, Jaipur - 302001');
});
