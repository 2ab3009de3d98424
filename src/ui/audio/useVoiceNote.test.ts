import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { provide } from '../../base/services';
import * as host from '../../host';
import * as platform from '../../platform';
import * as recording from './recording';
import { useVoiceNote } from './useVoiceNote';

const alertDialog = vi.fn();
const stop = vi.fn(async () => ({ uri: 'file:note', type: 'audio/mp4', extension: 'm4a' }));
const discard = vi.fn();
const onNote = vi.fn();
const toasts: string[] = [];
let isHeld: boolean;

beforeEach(() => {
  vi.clearAllMocks();
  vi.useFakeTimers({ now: 5000 });
  isHeld = true;
  toasts.length = 0;
  provide({ alertDialog });
  vi.spyOn(host, 'showToast').mockImplementation((text) => void toasts.push(text));
  vi.spyOn(platform, 'checkRecordAudioPermission').mockImplementation(async () => isHeld);
  vi.spyOn(platform, 'requestRecordAudioPermission').mockResolvedValue(false);
  vi.spyOn(recording, 'startRecording').mockImplementation(
    () => new Promise((resolve) => setTimeout(() => resolve({ stop, discard }), 100)),
  );
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const hold = async (time: number) => {
  const hook = renderHook(() => useVoiceNote(onNote));
  await act(async () => hook.result.current.pressIn());
  await act(() => vi.advanceTimersByTimeAsync(time));
  return hook;
};
const release = ({ result }: Awaited<ReturnType<typeof hold>>) =>
  act(async () => {
    result.current.pressOut();
    await vi.advanceTimersByTimeAsync(200);
  });

it('sends what was held long enough, and explains itself otherwise', async () => {
  await release(await hold(50));
  await release(await hold(1000));
  expect([onNote.mock.calls, discard.mock.calls.length, toasts]).toEqual([
    [],
    2,
    Array(2).fill('Hold to record, release to send.'),
  ]);
  await release(await hold(1100));
  const [[note]] = onNote.mock.calls as [[{ nm: string }]];
  expect(note).toEqual({
    nm: expect.stringMatching(/^tarvo_\d+\.m4a$/),
    uri: 'file:note',
    type: 'audio/mp4',
    dur: 1000,
  });
});

it('ends by itself after half an hour, whatever the finger does then', async () => {
  const held = await hold(31 * 60_000);
  await release(held);
  expect(onNote).toHaveBeenCalledOnce();
  expect(held.result.current.elapsed).toBeUndefined();
});

it('leads to the settings when an iPhone has refused the microphone for good', async () => {
  const refusal = Object.assign(new Error(), { name: 'NotAllowedError' });
  vi.mocked(recording.startRecording).mockRejectedValue(refusal);
  await release(await hold(2000));
  expect(toasts).toEqual([]);
  expect(alertDialog.mock.lastCall?.[0].body.text).toMatch(/access to your microphone/);
});

it('records nothing that is not allowed, and sends nothing from a page that was left', async () => {
  isHeld = false;
  await release(await hold(2000));
  expect([recording.startRecording, onNote].map((f) => vi.mocked(f).mock.calls)).toEqual([[], []]);
  expect(toasts).toEqual(['Record Audio Permission was denied']);
  isHeld = true;
  (await hold(2000)).unmount();
  expect([onNote.mock.calls.length, discard.mock.calls.length]).toEqual([0, 1]);
});
