import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../../base/bus';
import { EE, provide } from '../../../base/services';
import { startTestStore } from '../../../store/testing';
import { OTPView } from '..';
import { endWait, waitLeft } from '../codeWait';

const NUMBER = '+915555500001';
const verify = vi.fn();
const resend = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  startTestStore();
  provide({ EE: new EventEmitter() });
  render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <OTPView num={NUMBER} actions={{ verify, resend }} backPress={() => {}} />
    </SafeAreaInsetsContext>,
  );
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
  vi.resetAllMocks();
});

const field = () => screen.getByLabelText('Verification code');
const pass = (seconds: number) => act(() => vi.advanceTimersByTime(seconds * 1000));

it('checks a code with its last digit, and one from a text message', async () => {
  fireEvent.change(field(), { target: { value: '12345' } });
  expect(verify).not.toHaveBeenCalled();
  fireEvent.change(field(), { target: { value: '123456' } });
  expect(verify).toHaveBeenLastCalledWith('123456', expect.any(Function));
  act(() => EE.emitEvent(EVENT_TYPES.GET_OTP, '654321'));
  expect(verify).toHaveBeenLastCalledWith('654321', expect.any(Function));
  act(() => EE.emitEvent(EVENT_TYPES.GET_OTP, '6543'));
  expect(verify).toHaveBeenCalledTimes(2);
});

it('counts down anew when another code is sent, and then forgets the old error', () => {
  pass(30);
  expect(screen.getByText('00:30')).toBeTruthy();
  verify.mockImplementation((_code, done) => done('Wrong code.'));
  fireEvent.change(field(), { target: { value: '123456' } });
  expect(screen.getByText('Wrong code.')).toBeTruthy();

  resend.mockImplementationOnce((done) => done('Not sent.'));
  fireEvent.click(screen.getByText('Send again'));
  expect(screen.getByText('Not sent.')).toBeTruthy();
  resend.mockImplementationOnce((done) => done(null, { timer: 60, resetErr: true }));
  fireEvent.click(screen.getByText('Send again'));
  expect(screen.queryByText('Not sent.')).toBeNull();
  expect(screen.getByText('01:00')).toBeTruthy();
  pass(1);
  expect(screen.getByText('00:59')).toBeTruthy();
  pass(59);
  expect(screen.queryByText(/^\d\d:\d\d$/)).toBeNull();
});

it('leaves the wait to who opens it again, but only for the same number', () => {
  pass(18);
  expect(waitLeft(NUMBER)).toBe(42);
  pass(10);
  expect(waitLeft(NUMBER)).toBe(32);
  expect(waitLeft('+915555500002')).toBe(0);
  vi.setSystemTime(Date.now() - 3_600_000);
  expect(waitLeft(NUMBER)).toBe(60);
  endWait();
  expect(waitLeft(NUMBER)).toBe(0);
});
