/*
 * Renders the real count-down with a minimal modal controller and plays it through on a fake
 * clock. The length comes from a mocked server question, and the outcome is read from the number
 * on the screen and from the calls to `openPage`. In most tests `begin` opens the modal and lets
 * the answer arrive, after which time is moved on in steps. The last test puts the real question
 * back and sends it over a fake socket.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../../base/bus';
import { EE, type ModalController, type ModalRecord, provide } from '../../../base/services';
import { EB, NativeBL } from '../../../host';
import { FakeSocket } from '../../../host/connectivity/FakeSocket';
import { Fabric } from '../../../log';
import { NetInfo, WS } from '../../../net';
import { startWithVehicle } from '../../../store/testing';
import * as api from '../api';
import { openCountDown } from './CountDown';

const { openPage } = vi.hoisted(() => ({ openPage: vi.fn() }));
vi.mock('../../../ui/navigation', async (real) => ({ ...(await real<object>()), openPage }));
const askForLength = vi.spyOn(api, 'getCountDownTime');

const INSETS = { top: 0, bottom: 0, left: 0, right: 0 };
const wait = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
/**
 * Waiting 0 ms is enough for the mocked length to arrive and the counter to appear.
 */
function begin() {
  openCountDown(() => {});
  return wait(0);
}

beforeEach(() => {
  vi.useFakeTimers();
  startWithVehicle();
  // `end` takes the call as made only if the page could be opened, hence true as the usual answer.
  openPage.mockReset().mockReturnValue(true);
  let open: ModalRecord | undefined;
  // What is closed fades out, so it stays for a while.
  const MC = {
    open(record: ModalRecord) {
      open = record;
      render(
        <SafeAreaInsetsContext.Provider value={INSETS}>
          {record.content}
        </SafeAreaInsetsContext.Provider>,
      );
    },
    // Runs the cleanup but leaves the content mounted, so its buttons and timers can still fire
    // after closing.
    close: () => open?.cleanup?.(),
  } as unknown as ModalController;
  provide({ EE: new EventEmitter(), CL: new Fabric(), MC, WS_ONLINE: true });
  provide({ WS: new WS() });
  // With 2 the screen shows 2, 1, 0, and the call goes out 3000 ms after the start.
  const data = { remainingTime: 2 };
  askForLength.mockResolvedValue({ ok: true, outcome: 'answer', status: 200, data });
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

it('calls for help a second after the last number, and only once', async () => {
  await begin();
  await wait(2900);
  expect([screen.getByRole('timer').textContent, openPage.mock.calls]).toEqual(['0', []]);
  await wait(200);
  // The button is still there after the call, but `end` ignores it because the stage is no longer
  // "counting".
  fireEvent.click(screen.getByRole('button', { name: 'Call for help now' }));
  expect(openPage.mock.calls).toEqual([['EmergencyAlertOrigin']]);
});

it('counts anew for somebody who wakes the phone long after the end', async () => {
  await begin();
  // The count should have ended at 2 s. When the last timer fires, the clock is 3,600,000 ms past
  // that end, more than the 60,000 of `FORGOTTEN`, and the app is in view: the count starts again
  // from 2.
  vi.setSystemTime(Date.now() + 3_600_000);
  await wait(1000);
  await wait(1000);
  expect([screen.getByRole('timer').textContent, openPage.mock.calls]).toEqual(['2', []]);
  await wait(2000);
  await wait(1000);
  expect(openPage).toHaveBeenCalledOnce();
});

it('calls as soon as a phone wakes that nobody looks at', async () => {
  await begin();
  // The same leap of the clock, but a hidden page is not "active", so `isForgotten` is false and
  // the call goes out.
  const sight = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  vi.setSystemTime(Date.now() + 3_600_000);
  await wait(1000);
  await wait(1000);
  sight.mockRestore();
  expect(openPage).toHaveBeenCalledOnce();
});

it('counts on when the phone sets its clock back', async () => {
  await begin();
  // The end now lies an hour ahead of the clock, yet the count must not wait for it.
  vi.setSystemTime(Date.now() - 3_600_000);
  for (let second = 0; second < 4; second++) await wait(1000);
  expect(openPage).toHaveBeenCalledOnce();
});

it('says that nobody is called when the page of the call has gone with the vehicle', async () => {
  const tell = vi.fn();
  provide({ alertDialog: tell });
  // The stage stays at "counting" when no page opens, and the cleanup takes that as the sign to
  // say that nobody was called.
  openPage.mockReturnValue(false);
  await begin();
  for (let second = 0; second < 4; second++) await wait(1000);
  expect(tell.mock.calls).toMatchObject([[{ title: 'Nobody has been called' }]]);
});

it('calls nobody when the user cancels in the last moment', async () => {
  await begin();
  // 100 ms before the call. The timer of the mounted counter still runs out, but finds the stage
  // "cancelled".
  await wait(2900);
  fireEvent.click(screen.getByRole('button', { name: 'Cancel' }));
  await wait(1000);
  expect(openPage).not.toHaveBeenCalled();
});

// Neither is a refusal: a 503 does not count as the server's decision, even though it comes with
// words.
it.each([
  ['says nothing', { outcome: 'no answer', status: 0, data: undefined }],
  ['is in trouble', { outcome: 'answer', status: 503, data: 'Not now.' }],
] as const)('asks for the length again while the server %s', async (_, end) => {
  askForLength.mockResolvedValueOnce({ ok: false, ...end });
  await begin();
  screen.getByText(/Nobody has been called yet/);
  // The pause between two questions; the second gets the usual answer of 2.
  await wait(3000);
  expect(screen.getByRole('timer').textContent).toBe('2');
});

it('soon finds out that its connection has died in silence, and asks over the next one', async () => {
  vi.stubGlobal('WebSocket', FakeSocket);
  vi.spyOn(NativeBL, 'getCookie').mockImplementation((_, tell) => tell({ 'connect.sid': 'a' }));
  vi.spyOn(EB, 'sendMessage').mockImplementation(() => {});
  NetInfo.startInstance();
  EE.emitEvent(EVENT_TYPES.WS_INIT);
  FakeSocket.last.accept().receive('p');
  await wait(10_000);
  // From here the real question goes over the socket. The spy is gone for good, so a test placed
  // after this one could no longer set the length through it.
  askForLength.mockRestore();
  await begin();
  // Four seconds for a sign of life, and one until it is opened anew.
  await wait(5000);
  // Asking made the count-down check the silent connection, which was given up and replaced by a
  // second socket.
  expect(FakeSocket.opened).toHaveLength(2);
  const server = FakeSocket.last.accept();
  await wait(0);
  // The answer has to carry the `r` of the message it belongs to; here that is the last one sent
  // over the new socket.
  const { r } = server.messages().at(-1) as { r: number };
  server.receive({ r, d: { s: 200, d: '{"data":{"remainingTime":2}}' } });
  await wait(0);
  expect(screen.getByRole('timer').textContent).toBe('2');
  vi.unstubAllGlobals();
});
