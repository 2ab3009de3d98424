/*
 * Runs the whole page against a fake socket, so that fetching, checking, sorting and ending
 * sessions are tested together. Each test passes its own lists to open and then counts the log-out
 * buttons, which stand for the sessions that can be ended.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type MainSocket, provide, type ReplyCallback, WS } from '../../../base/services';
import { AppConfig } from '../../../host/config';
import { startWithoutServers } from '../../../testing';
import { UserSessions } from './UserSessions';

const { uuid } = AppConfig;
/**
 * The first eight digits hold the time of sign-in, so a suffix makes a new id that is still valid.
 */
const [_id, ts] = ['6955b900f00df00df00df00d', 1];

/** Opens the page with these sessions; every other request is answered with success. */
async function open(sessions: object): Promise<void> {
  const sendJson: MainSocket['sendJson'] = (_action, question, onReply) => {
    // Looks for the request's name anywhere in the question, so the test needn't know how it is
    // wrapped.
    const data = JSON.stringify(question).includes('getallusersessions') ? sessions : undefined;
    (onReply as ReplyCallback)({ status: 200, response: JSON.stringify({ data }) });
    return true;
  };
  provide({ WS: { ...WS, sendJson } });
  await act(async () => render(<UserSessions />));
}

const ends = () => screen.getAllByRole('button', { name: 'Log out' });

beforeEach(() => startWithoutServers());
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

it('never offers to log out this phone, however often it is listed', async () => {
  await open({
    app: [
      { _id, ts, uuid },
      { _id: `${_id}1`, ts, uuid },
    ],
    web: [{ _id: `${_id}2`, ts, uuid: 'another', os: 'Linux' }],
  });
  // Both entries with this phone's uuid are marked and have no button; only the browser has one.
  expect(screen.getAllByText('This device')).toHaveLength(2);
  expect(ends()).toHaveLength(1);
});

it('shows what it can of an odd list', async () => {
  // These three are dropped: one is null, one has no id, and one has an id that doesn't begin with
  // eight hexadecimal digits. The fourth stays although its brand is no text, and is called
  // unknown.
  const odd = [null, { ts, uuid: 'no id' }, { _id: 'no time', ts, uuid: 'b' }];
  await open({ app: [...odd, { _id, ts, uuid: 'c', brand: {} }], web: 'none' });
  expect(ends()).toHaveLength(1);
  screen.getByText('unknown');
});

it('ends one session only when tapped twice, though the next one moves under the finger', async () => {
  vi.useFakeTimers();
  await open({
    app: ['a', 'b', 'c'].map((other) => ({ _id: _id + other, ts, uuid: other })),
  });
  // Looks the button up anew for each tap, so the second tap meets the session that has moved up,
  // whose button is still disabled.
  const tap = () => act(async () => fireEvent.click(ends()[0]!));
  await tap();
  await tap();
  expect(ends()).toHaveLength(2);
  act(() => vi.advanceTimersByTime(1000));
  await tap();
  expect(ends()).toHaveLength(1);
});
