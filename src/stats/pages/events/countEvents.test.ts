/*
 * Runs countEvents against a stubbed Stats to pin down when zeros may be shown: they fail only if
 * events are known to have happened.
 */
import { expect, it } from 'vitest';
import { noEvents } from '../../days/events';
import type { Vehicle } from '../../figures/sources';
import { Stats } from '../../Stats';
import { countEvents } from './countEvents';

it.each([
  ['there are none', false, 0, true],
  ['there are some, and their day is known', true, 3, true],
  ['there are some, but nobody knows when', true, 0, false],
])('shows rows of zeros only where they are true: %s', async (_, isKnown, brakes, isTold) => {
  const point = { x: 0, fromTs: 1, toTs: 2, y: { ...noEvents(), SUDDEN_BRAKE: brakes } };
  // The stub has just the one method that countEvents calls, and must be in place before the call,
  // which reads Stats.instance.
  Stats.instance = { eventCounts: async () => [point] } as never;
  const vehicle = { idx: 7 } as Vehicle;
  const span = { frTs: 1, toTs: 3 };
  const answer = await countEvents({
    key: 'SUDDEN_BRAKE',
    vehicle,
    span,
    flavour: 'day',
    isKnown,
  });
  expect(answer.ok).toBe(isTold);
});
