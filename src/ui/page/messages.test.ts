/*
 * Sends well-formed and malformed messages through one table and counts the calls at the end, so a
 * message that wrongly got through would show as one call too many.
 */
import { expect, it, vi } from 'vitest';
import { record, text } from '../../base/shapes';
import { hearPage, taking } from './messages';

it('does what a page says in a form that it knows, and nothing else', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const [close, open] = [vi.fn(), vi.fn()];
  const messages = { close, open: taking(record({ path: text }), open) };
  const said = [
    'close',
    '{"action":"open","data":{"path":"Trips"}}',
    '{"type":"open","message":{"path":"Home"}}',
    '{"action":"open","data":{"path":7}}',
    '{"action":"open"}',
    '{"action":"toString"}',
    '{"action":7}',
    'null',
    'garbage {',
    '',
    { action: 'close' },
  ];
  for (const message of said) hearPage(message, undefined, messages);
  // The bare word counts; the object with the same action does not, as `hearPage` passes over what
  // is no string.
  expect(close).toHaveBeenCalledOnce();
  expect(open.mock.calls).toEqual([[{ path: 'Trips' }], [{ path: 'Home' }]]);
});
