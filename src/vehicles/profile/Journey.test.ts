/*
 * Checks which units `timeParts` keeps: 61 seconds show seconds, 3600 do not.
 */
import { expect, it } from 'vitest';
import { timeParts } from './Journey';

it.each([
  [0, '00 sec'],
  [59, '59 sec'],
  [61, '01 min 01 sec'],
  [3600, '01 hr 00 min'],
])('%d seconds', (seconds, text) => {
  expect(timeParts(seconds).flat().join(' ')).toBe(text);
});
