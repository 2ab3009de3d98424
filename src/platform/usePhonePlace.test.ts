import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter, type EventPayloads } from '../base/bus';
import { EE, provide, type Services } from '../base/services';
import { EB, type PermissionAnswer, permissions } from '../host';
import { LM_STATUS } from '../store/constants';
import { usePhonePlace } from './usePhonePlace';

const { STARTED, SERVICE_DISBALED } = LM_STATUS;
const PLACE = { lat: 26.9, lng: 75.8 };

/** What has happened, in order. */
let noted: string[];
const alertDialog = vi.fn<Services['alertDialog']>();
let answerQuestion: (answer: PermissionAnswer) => Promise<void>;

beforeEach(() => {
  vi.useFakeTimers();
  noted = [];
  vi.clearAllMocks();
  provide({ EE: new EventEmitter(), alertDialog });
  vi.spyOn(EB, 'sendMessageToNative').mockImplementation(({ action }) => noted.push(action));
  vi.spyOn(permissions, 'requestMultiple').mockImplementation(
    ([fine]) =>
      new Promise((resolve) => {
        answerQuestion = (answer) =>
          act(async () => resolve({ [fine!]: answer } as Record<string, PermissionAnswer>));
      }),
  );
});
afterEach(() => vi.useRealTimers());

function open() {
  const { result, unmount } = renderHook(() =>
    usePhonePlace('city', {
      onFound: ({ lat }, error) => noted.push(`found ${lat} ${error}`),
      onUnknown: () => noted.push('unknown'),
    }),
  );
  act(() => void result.current.find());
  return { phone: result, leave: unmount };
}
const report = (news: EventPayloads['USER_LOC'][0]) =>
  act(() => EE.emitEvent(EVENT_TYPES.USER_LOC, news));
const wait = () => act(() => vi.advanceTimersByTime(15_000));
const told = () => alertDialog.mock.calls.map(([{ body }]) => body?.text);

it.each([
  ['is found', () => report({ ...PLACE, hepe: 5 }), ['found 26.9 5'], 0],
  ['is not told as location is off', () => report(SERVICE_DISBALED), ['unknown'], 1],
  ['is not found in time', wait, ['unknown'], 1],
])('ends once the phone %s, and tells why when it is not', async (_case, happen, end, dialogs) => {
  const { phone } = open();
  await answerQuestion('granted');
  report(STARTED);
  report({ lat: 0, lng: 0 });
  expect(phone.current.isLooking).toBe(true);
  happen();
  report({ ...PLACE, lat: 1 });
  wait();
  expect(phone.current.isLooking).toBe(false);
  expect(noted).toEqual(['startLocUpdates', 'stopLocUpdates', ...end]);
  expect(told()).toHaveLength(dialogs);
});

it('ends with a refusal, and asks once however often it is pressed', async () => {
  const { phone } = open();
  act(() => void phone.current.find());
  await answerQuestion('denied');
  expect([noted, told().length]).toEqual([['unknown'], 1]);
  expect(permissions.requestMultiple).toHaveBeenCalledOnce();
});

it.each(['while the user is asked', 'while the phone looks'])(
  'ends %s with its page',
  async (when) => {
    const { leave } = open();
    if (when.endsWith('looks')) await answerQuestion('granted');
    leave();
    await answerQuestion('granted');
    report(PLACE);
    wait();
    expect(noted.filter((one) => !one.endsWith('LocUpdates'))).toEqual([]);
    expect(noted.filter((one) => one === 'startLocUpdates').length).toBe(
      noted.filter((one) => one === 'stopLocUpdates').length,
    );
    expect(told()).toEqual([]);
  },
);
