import { expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../../base/bus';
import { EE, provide } from '../../../base/services';
import * as host from '../../../host';
import { request } from '../../../net';
import { startWithVehicle } from '../../../store/testing';
import { alertDialog, pressInAlert, startApplication } from '../../../testing';
import { leavingMatters } from './leavingMatters';
import { Sessions } from './Sessions';

vi.mock('../../../net', async (real) => ({ ...(await real<object>()), request: vi.fn() }));

it('ends and sends once the servers are there, and asks again only when more is lost than was said', async () => {
  startApplication();
  startWithVehicle();
  provide({ WS_ONLINE: false });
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
      warning: () => ({ text: `${lost.rides} rides`, count: lost.rides }),
      async settle() {
        await null;
        steps.push('settled');
        lost.rides = 1;
      },
    },
    fuel: { warning: () => ({ text: `${lost.fuel} fill-ups`, count: lost.fuel }) },
  });
  const sessions = Sessions.startInstance();
  vi.spyOn(sessions, 'logoutFromServer').mockImplementation(async () => {
    steps.push('left');
  });
  const answer = (status: number) =>
    vi
      .mocked(request)
      .mockResolvedValueOnce(
        status
          ? { ok: false, outcome: 'answer', status, data: undefined }
          : { ok: false, outcome: 'no answer', status: 0, data: undefined },
      );
  const toast = vi.spyOn(host, 'showToast').mockImplementation(() => {});
  sessions.doLogOut();
  expect(told()).toEqual(['2 rides', '1 fill-ups']);
  for (const [i, status] of [0, 503].entries()) {
    answer(status);
    pressInAlert('Log out');
    await vi.waitFor(() => expect(toast).toHaveBeenCalledTimes(i + 1));
  }
  expect(steps).toEqual([]);

  answer(401);
  lost.fuel = 2;
  pressInAlert('Log out');
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(steps).toEqual([]);
  EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, true);
  await vi.waitFor(() => expect(told()).toEqual(['1 rides', '2 fill-ups']));
  expect(steps).toEqual(['settled']);

  // The connection has died in silence, which the question before all others finds out.
  provide({ WS_ONLINE: true });
  answer(401);
  vi.mocked(request).mockImplementationOnce(async () => {
    provide({ WS_ONLINE: false });
    setTimeout(() => EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, true), 50);
    return { ok: false, outcome: 'no answer', status: 0, data: undefined };
  });
  lost.fuel = 1;
  pressInAlert('Log out');
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(steps).toEqual(['settled']);
  await vi.waitFor(() => expect(steps).toEqual(['settled', 'settled', 'left']));
  expect(alertDialog).toHaveBeenCalledTimes(2);
});
