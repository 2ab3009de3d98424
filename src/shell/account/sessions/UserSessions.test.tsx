import { cleanup, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { AppConfig } from '../../../host/config';
import { startShell } from '../../testing';
import { fetchSessions } from './api';
import { UserSessions } from './UserSessions';

vi.mock('./api', () => ({ fetchSessions: vi.fn() }));
afterEach(cleanup);

it('never offers to log out this phone, however often it is listed', async () => {
  startShell();
  const { uuid } = AppConfig;
  const [_id, ts] = ['6955b900f00df00df00df00d', 1];
  vi.mocked(fetchSessions).mockResolvedValue({
    ok: true,
    data: {
      app: [
        { _id, ts, uuid },
        { _id: `${_id}1`, ts, uuid },
      ],
      web: [{ _id: `${_id}2`, ts, uuid: 'another', os: 'Linux' }],
    },
  });
  render(<UserSessions />);
  expect(await screen.findAllByText('This device')).toHaveLength(2);
  expect(screen.getAllByRole('button', { name: 'Log out' })).toHaveLength(1);
});
