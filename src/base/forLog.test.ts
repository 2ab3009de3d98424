import { expect, it } from 'vitest';
import { forLog } from './forLog';

it.each([
  [
    '{"a":"unmap","d":{"devId":"x","cyp":"k3y"},"b":["Asha: 5",1]}',
    '61 characters with a,d,devId,cyp,b',
  ],
  // Cut off, with the same names again, and with a map whose names are numbers of people.
  ['{"l":[{"nm":"Asha","lat":26.9},{"nm":"Ra', '40 characters with l,nm,lat'],
  ['{"+919876543210":{"nm":"say \\"hello\\": now"}}', '45 characters with nm'],
  ['Sorry, Asha', '11 characters with no fields'],
])('tells the shape of %s, and nothing else', (text, outline) => {
  expect(forLog(text)).toBe(outline);
});

it('takes no time for long texts', () => {
  const begin = performance.now();
  expect(forLog(`{"cyp":"${'"a'.repeat(5_000_000)}`)).toMatch(/^10000008 characters with cyp$/);
  expect(performance.now() - begin).toBeLessThan(1000);
});
