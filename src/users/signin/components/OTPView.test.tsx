/*
 * Runs the code page on a fake clock with mocked actions, and feeds it codes by typing and through
 * the GET_OTP event. The tests cover when a code is checked, what sending another one resets, and
 * the wait that is kept in the store for a later visit.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../../base/bus';
import { EE, provide } from '../../../base/services';
import { startTestStore } from '../../../store/testing';
import { Stack } from '../../../ui/navigation';
import { pressBackKey } from '../../../ui/overlay';
import { type CodeActions, OTPView } from '..';
import { waitLeft } from '../codeWait';

const NUMBER = '+915555500001';
/**
 * Without an answer set by a test, both mocks give undefined, which the page treats as a user who
 * has left: no error is shown and the wait is not ended.
 */
const verify = vi.fn<CodeActions['verify']>();
const resend = vi.fn<CodeActions['resend']>();
const goBack = vi.fn();

const Page = () => <OTPView num={NUMBER} actions={{ verify, resend }} backPress={goBack} />;

beforeEach(() => {
  // The fake clock moves Date.now along with the timers, so the countdown and the stored wait
  // agree.
  vi.useFakeTimers();
  startTestStore();
  provide({ EE: new EventEmitter() });
  render(
    <NavigationContainer>
      <Stack table={{ OTPScreen: { component: Page } }} />
    </NavigationContainer>,
  );
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
  vi.resetAllMocks();
});

const field = () => screen.getByLabelText<HTMLInputElement>('OTP');
const pass = (seconds: number) => act(() => vi.advanceTimersByTime(seconds * 1000));
/**
 * The async act also lets the answer of verify arrive before the test goes on.
 */
const enter = (value: string) =>
  act(async () => void fireEvent.change(field(), { target: { value } }));
const press = (name: string) => act(async () => void fireEvent.click(screen.getByText(name)));

it('checks a code with its last digit, a pasted one, and one from a text message', async () => {
  await enter('12345');
  expect(verify).not.toHaveBeenCalled();
  await enter('123456');
  expect(verify.mock.calls).toEqual([['123456']]);
  // A slip of the finger costs no attempt.
  await enter('1234567');
  expect(verify).toHaveBeenCalledTimes(1);
  await enter(' 569 152 ');
  expect([field().value, verify.mock.lastCall]).toEqual(['569152', ['569152']]);
  const receive = (text: string) => act(async () => EE.emitEvent(EVENT_TYPES.GET_OTP, text));
  // Whoever types faster than the phone reads has spent one attempt.
  await receive('569152');
  expect(verify).toHaveBeenCalledTimes(2);
  await receive('654321');
  expect(verify).toHaveBeenLastCalledWith('654321');
  // Fewer than six digits end in a toast before the action is called, so the count stays at three:
  // 123456, 569152 and 654321.
  await receive('6543');
  expect(verify).toHaveBeenCalledTimes(3);
});

it('counts down anew when another code is sent, and then forgets the old error', async () => {
  pass(30);
  expect(screen.getByText('00:30')).toBeTruthy();
  verify.mockResolvedValue('Wrong code.');
  await enter('123456');
  expect(screen.getByText('Wrong code.')).toBeTruthy();

  // A failed request leaves the code and the countdown alone; a successful one empties the field
  // and starts again from 60 seconds.
  resend.mockResolvedValueOnce('Not sent.');
  await press('Send again');
  expect(screen.getByText('Not sent.')).toBeTruthy();
  expect(field().value).toBe('123456');
  expect(screen.getByText('00:30')).toBeTruthy();
  resend.mockResolvedValueOnce('');
  await press('Send again');
  expect(screen.queryByText('Not sent.')).toBeNull();
  expect(field().value).toBe('');
  expect(screen.getByText('01:00')).toBeTruthy();
  pass(1);
  expect(screen.getByText('00:59')).toBeTruthy();
  pass(59);
  expect(screen.queryByText(/^\d\d:\d\d$/)).toBeNull();
});

it('keeps a new code that is there before the answer', async () => {
  await enter('123456');
  // The event comes while resend is still waiting. The page then finds 654321 in place of the
  // 123456 it started with, and so does not empty the field.
  resend.mockImplementationOnce(async () => {
    EE.emitEvent(EVENT_TYPES.GET_OTP, '654321');
    return '';
  });
  await press('Send again');
  expect(field().value).toBe('654321');
});

it('leaves the wait to who opens it again, but only for the same number', async () => {
  // The wait was noted once, with 60 seconds, when the page opened: 18 seconds later 42 are left,
  // and after 10 more 32.
  pass(18);
  expect(waitLeft(NUMBER)).toBe(42);
  pass(10);
  expect(waitLeft(NUMBER)).toBe(32);
  expect(waitLeft('+915555500002')).toBe(0);
  // With the clock an hour back, the time passed would be negative; it counts as 0, which leaves
  // the full 60.
  vi.setSystemTime(Date.now() - 3_600_000);
  expect(waitLeft(NUMBER)).toBe(60);
  // The next one can only be a new one.
  verify.mockResolvedValue('');
  await enter('123456');
  expect(waitLeft(NUMBER)).toBe(0);
});

it('takes the phone’s back key', () => {
  expect(pressBackKey()).toBe(true);
  expect(goBack).toHaveBeenCalledOnce();
  // Unmounting must give the key back, or a page that is gone would still swallow it.
  cleanup();
  expect(pressBackKey()).toBe(false);
});
