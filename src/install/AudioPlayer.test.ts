/*
 * Drives `AudioPlayer` with a fake `createSound` that notes each sound it makes, and fires the
 * events of these sounds by hand. The length of `loaded` thus tells how often a clip was loaded.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { SoundEvents } from '../ui/audio/sound';
import { AudioPlayer, PlayerStates } from './AudioPlayer';

interface Loaded extends SoundEvents {
  address: string;
  play: () => void;
  release: () => void;
}
const loaded = vi.hoisted((): Loaded[] => []);

vi.mock('../ui/audio/sound', () => ({
  createSound(address: string, events: SoundEvents) {
    const sound = { address, ...events, play: vi.fn(), pause: vi.fn(), release: vi.fn() };
    loaded.push(sound);
    return sound;
  },
}));

beforeEach(() => {
  // Emptied in place, since the mock pushes to this same array.
  loaded.length = 0;
});

it('plays a clip again without loading it, and tells the end of the newest alone', () => {
  const [first, again, other, sign] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()];
  const speaker = new AudioPlayer(sign);
  speaker.playAudio('wires.mp3', first);
  loaded[0]?.onPlay?.();
  loaded[0]?.onEnd?.();
  speaker.playAudio('wires.mp3', again);
  speaker.playAudio('mount.mp3', other);
  expect(loaded.map(({ address }) => address)).toEqual(['wires.mp3', 'mount.mp3']);
  expect(loaded[0]?.release).toHaveBeenCalledOnce();
  loaded[1]?.onPlay?.();
  expect(speaker.playerState).toBe(PlayerStates.playing);
  loaded[1]?.onEnd?.();
  // `again` is never told: `mount.mp3` took over before the second run of `wires.mp3` ended.
  expect([first, again, other].map((told) => told.mock.calls.length)).toEqual([1, 0, 1]);
  // That second run fired no `onPlay` either, so two pairs remain.
  expect(sign.mock.calls).toEqual([[true], [false], [true], [false]]);
});

it('goes on after a clip that can’t be played, and loads it anew the next time', () => {
  const [end, sign] = [vi.fn(), vi.fn()];
  const speaker = new AudioPlayer(sign);
  speaker.playAudio('wires.mp3', end);
  loaded[0]?.onError?.('gone');
  expect([end.mock.calls.length, sign.mock.calls]).toEqual([1, [[false]]]);
  speaker.playAudio('wires.mp3');
  expect(loaded).toHaveLength(2);
  speaker.stopAudio(end);
  speaker.stopAudio(end);
  // Once for the error and once for each stop, even the second, when the clip has already been
  // stopped.
  expect(end).toHaveBeenCalledTimes(3);
});
