/*
 * Runs saveDetails against a local store while a mock stands in for the server's answer. The steps
 * share one user row and follow on from each other.
 */
import { expect, it, vi } from 'vitest';
import { getLabel, Realm } from '../../../store';
import { startWithVehicle } from '../../../store/testing';
import { startApplication } from '../../../testing';
import { saveUser, Users } from '../../account';
import type { Details } from './rules';
import { saveDetails } from './saveDetails';

// Replaces saveUser alone; Users and the rest of the module stay real.
vi.mock('../../account', async (original) => ({
  ...(await original<object>()),
  saveUser: vi.fn(),
}));

const stored = { fn: 'Asha', add: '' } as Details;

it('keeps what was typed when the answer does not fit, and says so when it cannot', async () => {
  startApplication();
  startWithVehicle();
  Users.startInstance();
  // A text where uts should be a number; the new name must be stored nonetheless.
  const data = { uts: 'yesterday' };
  const answer = { outcome: 'answer', ok: true, status: 200 };
  vi.mocked(saveUser).mockResolvedValue({ ...answer, data } as never);
  expect(await saveDetails(1, { ...stored, fn: 'Usha' }, stored)).toBeUndefined();
  expect(Realm.objects('User').at(0)?.fn).toBe('Usha');
  // An answer that is no record at all skips the sync.
  vi.mocked(saveUser).mockResolvedValue({ ...answer, data: 'Saved.' } as never);
  await saveDetails(1, { ...stored, add: 'Raja Park' }, stored);
  expect(Realm.objects('User').at(0)?.add).toBe('Raja Park');
  // A number can't be stored as a name, so the local write fails even though the server agreed.
  const typed = { ...stored, fn: 7 as never };
  expect(await saveDetails(1, typed, stored)).toBe(getLabel('SOMETHING_WRONG'));
});
