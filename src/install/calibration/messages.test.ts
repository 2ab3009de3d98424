/*
 * Checks which message `messageOf` puts first, for both recordings. Each row changes a few fields
 * of the base guide `at`, so it shows what tips the choice. Only the first line is compared, not
 * the hints that may follow.
 */
import { expect, it } from 'vitest';
import { ENGINE_STATES } from '../../device';
import { messageOf } from './messages';

const { ON, OFF } = ENGINE_STATES;
/**
 * Builds a status with nothing but the count that `messageOf` reads. A count of 8 leaves 12
 * readings missing, while 30 leaves none.
 */
const after = (dataCount: number) => ({ dataCount }) as Parameters<typeof messageOf>[1]['status'];
/**
 * Has no status, which counts as nothing missing.
 */
const at = { engine: OFF, isSteady: false, waited: 0 } as const;

// On the way to a running engine a voltage that rests is told first, at its end it is told last.
it.each([
  ['on', { ...at, engine: ON, status: after(30) }, /getting to know the running engine/],
  ['on', at, 'Waiting for the engine to start'],
  ['on', { ...at, status: after(8) }, 'Waiting to assure engine is ON, filling data 12'],
  ['on', { ...at, status: after(30) }, 'Waiting for the engine to start'],
  ['on', { ...at, status: after(30), waited: 6 }, 'So far, engine ON not detected.'],
  ['on', { ...at, isSteady: true, waited: 6 }, 'Engine voltage is not changing.'],
  ['off', { ...at, status: after(30) }, /getting to know the engine at rest/],
  ['off', { ...at, engine: ON, status: after(8) }, 'Waiting for engine OFF, filling data 12'],
  ['off', { ...at, engine: ON, status: after(30) }, 'Waiting for the engine to stop'],
  ['off', { ...at, isSteady: true, waited: 6 }, 'So far, engine OFF is not detected.'],
  ['off', { ...at, isSteady: true }, 'Engine voltage is not changing.'],
] as const)('says while it waits for "%s": %o', (wanted, guide, text) => {
  expect(messageOf(wanted, guide)[0]).toMatch(text);
});
