import { expect, it } from 'vitest';
import { type LockEvent, type SeenLock, type ServerLock, stateAfter, UNKNOWN } from './rules';

type Lock = [rls: 0 | 1, rlc: number, rlp?: 'waits'];
const server = ([rls, rlc, rlp]: Lock): ServerLock => ({ rls, rlc, rlp: !!rlp });
const seen = (RLYS: 0 | 1, RLYC: number, more: object = {}): SeenLock => ({
  ...{ did: 1, RLYS: String(RLYS), RLYC: String(RLYC) },
  ...more,
});

const news =
  (is: 'stored' | 'listed' | 'reported') =>
  (lock: Lock, told?: SeenLock): LockEvent => ({ is, server: server(lock), seen: told });
const stored = news('stored');
const listed = news('listed');
const reported = news('reported');
const lock: LockEvent = { is: 'ordered', locks: true, isShown: true };
const unlock: LockEvent = { is: 'ordered', locks: false, isShown: true };
const confirmed: LockEvent = { is: 'confirmed' };
const refused: LockEvent = { is: 'refused' };
const switched = (told: SeenLock): LockEvent => ({ is: 'switched', seen: told });
const read = (told: SeenLock): LockEvent => ({ is: 'read', seen: told });

/** What the engine is, and what is waited for; between them what has happened. */
const CASES: Readonly<Record<string, [events: LockEvent[], isLocked: boolean, ordered?: boolean]>> =
  {
    'is what the server says': [[stored([1, 4])], true],
    'is the other way while only a wish is known': [[stored([1, 4, 'waits'])], false, true],
    'and so until it is done': [[stored([1, 4, 'waits']), reported([1, 5])], true],
    'is what it was while something is ordered': [
      [stored([0, 4]), reported([1, 4, 'waits']), reported([0, 4, 'waits'])],
      false,
      false,
    ],
    'has changed meanwhile when there were more changes': [
      [stored([0, 4]), listed([0, 5, 'waits'])],
      true,
      false,
    ],

    // Refusals
    'is as before after a refusal': [[stored([0, 4]), lock, refused], false],
    'is as before when the order was taken first': [
      [stored([0, 4]), lock, confirmed, reported([1, 4, 'waits']), refused],
      false,
    ],
    'still waits for the order that was to be taken back': [
      [stored([0, 4]), reported([1, 4, 'waits']), unlock, refused],
      false,
      true,
    ],
    'waits for what somebody else has ordered meanwhile': [
      [
        stored([1, 4]),
        { is: 'ordered', locks: true, isShown: false },
        reported([0, 4, 'waits']),
        refused,
      ],
      true,
      false,
    ],
    'does not take a refusal for that of a settled order': [
      [stored([0, 4]), lock, reported([1, 5]), reported([0, 5, 'waits']), refused],
      true,
      false,
    ],

    // What the tracker has told itself
    'is what the tracker told when that is later': [[stored([0, 4], seen(1, 5))], true],
    'is what the server says when that is later': [[stored([0, 6], seen(1, 5))], false],
    'is what the server has stored at an equal count': [[stored([0, 5], seen(1, 5))], false],
    'is what the tracker told at the equal count of a list': [[listed([0, 5], seen(1, 5))], true],
    'waits for an order that is later than an equal count': [
      [listed([0, 5, 'waits'], seen(1, 5))],
      true,
      false,
    ],
    'waits for nothing that the tracker is already': [
      [stored([0, 5], seen(1, 5)), reported([1, 5, 'waits'], seen(1, 5))],
      true,
    ],
    'is what it was switched to, whatever was ordered': [
      [stored([0, 4]), reported([1, 4, 'waits']), switched(seen(0, 4))],
      false,
    ],
    'is so also at the next start, as long as the server knows no better': [
      [stored([1, 4, 'waits'], seen(0, 4, { corrects: server([1, 4, 'waits']) }))],
      false,
    ],
    'goes on waiting for an order when it is only read': [
      [stored([0, 4]), reported([1, 4, 'waits']), read(seen(0, 4))],
      false,
      true,
    ],
    'waits no more when it is found to be done': [
      [stored([0, 4]), reported([1, 4, 'waits']), read(seen(1, 5))],
      true,
    ],
  };

const unsure = seen(0, 4, { isUnsure: true });
it.each([
  ['once the tracker was lost while it was switched', [stored([0, 4]), { is: 'lost' }], true],
  ['also after a restart', [stored([0, 4], unsure)], true],
  ['as long as a list may be older', [stored([0, 4], unsure), listed([0, 4], unsure)], true],
  ['while an order waits', [stored([0, 4], unsure), reported([1, 4, 'waits'], unsure)], true],
  ['until a list is later', [stored([0, 4], unsure), listed([1, 5], unsure)], false],
  ['until the tracker reports', [stored([0, 4], unsure), reported([0, 4], unsure)], false],
  ['until the tracker can be asked', [stored([0, 4], unsure), read(seen(1, 5))], false],
] as [string, LockEvent[], boolean][])('nobody knows for sure %s', (_name, events, isUnsure) => {
  expect(!!events.reduce(stateAfter, UNKNOWN).isUnsure).toBe(isUnsure);
});

it.each(Object.entries(CASES))('the engine %s', (_name, [events, isLocked, ordered]) => {
  const state = events.reduce(stateAfter, UNKNOWN);
  expect([state.isLocked, state.ordered]).toEqual([isLocked, ordered]);
});
