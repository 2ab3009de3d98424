import { expect, it, vi } from 'vitest';
import { EB } from '../host';
import { goOnWatchingFor, unwatchPhone, watchPhone, watchPhoneFor } from './phonePositions';

const actions: string[] = [];
const note = ({ action }: { action: string }) => void actions.push(action);
vi.spyOn(EB, 'sendMessageToNative').mockImplementation(note);
vi.spyOn(EB, 'sendMessage').mockImplementation(note);

it('has the phone tell its positions until nobody wants them, whoever began', () => {
  watchPhone('victim');
  watchPhoneFor('falls');
  unwatchPhone('victim');
  unwatchPhone('victim');
  expect(actions.splice(0)).toEqual(['startLocUpdates', 'startLocUpdates']);
  unwatchPhone('falls');
  expect(actions.splice(0)).toEqual(['stopLocUpdates']);

  // The phone has shared its position since before the application was opened.
  goOnWatchingFor('sharing');
  watchPhone('live map');
  unwatchPhone('live map');
  expect(actions.splice(0)).toEqual(['startLocUpdates']);
  unwatchPhone('sharing');
  expect(actions).toEqual(['stopLocUpdates']);
});
