import { expect, it, vi } from 'vitest';
import { startWithVehicle } from '../../../store/testing';
import { alertDialog, pressInAlert, startApplication } from '../../../testing';
import { leavingMatters } from './leavingMatters';
import { Sessions } from './Sessions';

it('ends and sends first, and asks again only when more is lost than was said', async () => {
  startApplication();
  startWithVehicle();
  const lost = { rides: 2, fuel: 1 };
  const steps: string[] = [];
  const told = () => alertDialog.mock.lastCall?.[0].body?.text?.split('\n\n').slice(1);
  leavingMatters.plug({
    broken: {
      warning() {
        throw new Error('broken');
      },
      settle: () => Promise.reject(new Error('broken')),
    },
    rides: {
      warning: () => (lost.rides ? `${lost.rides} rides` : undefined),
      async settle() {
        await null;
        steps.push('settled');
        lost.rides = 1;
      },
    },
    fuel: { warning: () => `${lost.fuel} fill-up` },
  });
  const sessions = Sessions.startInstance();
  vi.spyOn(sessions, 'logoutFromServer').mockImplementation(async () => {
    steps.push('left');
  });
  sessions.doLogOut();
  expect(told()).toEqual(['2 rides', '1 fill-up']);
  pressInAlert('Log out');
  await vi.waitFor(() => expect(told()).toEqual(['1 rides', '1 fill-up']));
  expect(steps).toEqual(['settled']);
  pressInAlert('Log out');
  await vi.waitFor(() => expect(steps).toEqual(['settled', 'settled', 'left']));
  expect(alertDialog).toHaveBeenCalledTimes(2);
});
