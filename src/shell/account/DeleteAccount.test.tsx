/*
 * Opens the page without servers, confirms the deletion and checks which words the toast shows:
 * the server's own, sent bare or as msg, or else the app's label.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { MC, pressInDialog, startWithoutServers } from '../../testing';
import { Sessions, Users } from '../../users';
import { DeleteAccount } from './DeleteAccount';

/**
 * vi.mock is moved above the imports, so the function its factory uses must be hoisted, too.
 */
const showToast = vi.hoisted(() => vi.fn());
vi.mock('../../host', async (original) => ({ ...(await original<object>()), showToast }));

it.each([
  ['Gone for good.', 'Gone for good.'],
  [{ msg: 'Gone for good.' }, 'Gone for good.'],
  [{ idx: 1 }, 'Your account is deleted.'],
])('says that the account is deleted when the server answers %j', async (data, text) => {
  startWithoutServers();
  Sessions.startInstance();
  // Only deleteAccount is replaced, so no request is sent.
  Object.assign(Users.instance, { deleteAccount: async () => ({ ok: true, data }) });
  render(<DeleteAccount />);
  fireEvent.click(screen.getByRole('button', { name: 'Delete account' }));
  pressInDialog('button', 1);
  await vi.waitFor(() => expect(MC.close).toHaveBeenCalled());
  expect(showToast).toHaveBeenCalledWith(text);
});
