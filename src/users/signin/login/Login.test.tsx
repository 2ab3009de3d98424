/*
 * Renders the login page in a real navigation container with a faked clock and faked server
 * answers, and checks the countdown after a second code is refused. The set-up runs anew before
 * each test, so the store, the services and the page start fresh.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EventEmitter } from '../../../base/bus';
import { provide } from '../../../base/services';
import { Firebase } from '../../../host';
import { Fabric } from '../../../log';
import { startTestStore } from '../../../store/testing';
import { Stack } from '../../../ui/navigation';
import { Services } from '..';
import { waitLeft } from '../codeWait';
import { Login } from './Login';

const mobileNum = '+915555500001';
const sent = { ok: true, outcome: 'answer', status: 200, data: '' } as const;
const refused = { ok: false, outcome: 'answer', status: 429, data: 'Not now.' } as const;

beforeEach(() => {
  // The fake clock has to be there before the page is rendered, so that the page's timers run on
  // it.
  vi.useFakeTimers();
  vi.spyOn(Firebase, 'logEvent').mockImplementation(() => {});
  startTestStore();
  provide({ EE: new EventEmitter(), CL: new Fabric() });
  Services.startInstance();
  render(
    <NavigationContainer>
      <Stack table={{ Login: { component: Login, initialParams: { mobileNum } } }} />
    </NavigationContainer>,
  );
});
// The page is unmounted while the fake clock is still in place, so that its timers are cleared by
// the clock that made them.
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

/**
 * The asynchronous `act` lets the promises started by the click settle before the test goes on.
 */
const press = (name: string) => act(async () => void fireEvent.click(screen.getByText(name)));

it('waits no longer for a code that was not sent', async () => {
  const callOTP = vi.spyOn(Services.instance, 'callOTP').mockResolvedValueOnce(sent);
  await press('Log in with an OTP');
  act(() => vi.advanceTimersByTime(40_000));
  callOTP.mockResolvedValueOnce(refused);
  await press('Send again');
  expect(screen.getByText('Not now.')).toBeTruthy();
  // The countdown on the page and the wait kept for the number have to agree after the refusal.
  expect(screen.getByText('00:20')).toBeTruthy();
  expect(waitLeft(mobileNum)).toBe(20);
});
