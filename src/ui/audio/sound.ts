import { createAudioPlayer } from 'expo-audio';
import { File, Paths } from 'expo-file-system';
import { platform } from '../../host';
import { prepareToPlay } from './mode';

/** What happens to a sound, whoever has asked for it: `play` and `pause` here, a call, a pulled plug. */
export interface SoundEvents {
  /** Its length is known. */
  onReady?: () => void;
  onPlay?: () => void;
  onPause?: () => void;
  /** It was heard to its end; `play` begins anew. */
  onEnd?: () => void;
  /** It can't begin or go on, and why; `play` tries again. */
  onError?: (message: string) => void;
}

/** Times are in seconds. */
export interface Sound {
  readonly position: number;
  /** 0 while it isn't known. */
  readonly duration: number;
  /** Begins as soon as it is loaded. */
  play(): void;
  pause(): void;
  seek(position: number): void;
  /** Ends it for good; nothing happens to it any more. */
  release(): void;
}

let written = 0;

/** An iPhone plays no recording that is written in its address. */
function fileFor(address: string): File | undefined {
  if (platform.isAndroid || !address.startsWith('data:')) return undefined;
  const file = new File(Paths.cache, `sound${++written}.m4a`);
  file.create({ overwrite: true });
  file.write(address.slice(address.indexOf(',') + 1), { encoding: 'base64' });
  return file;
}

/** Loads a sound: a clip of the service, or a recording of the phone. */
export function createSound(address: string, events: SoundEvents = {}): Sound {
  prepareToPlay();
  const file = fileFor(address);
  const source = file?.uri ?? address;
  const player = createAudioPlayer(source);
  let isReady = false;
  let isPlaying = false;
  let hasEnded = false;
  let hasFailed = false;
  const subscription = player.addListener('playbackStatusUpdate', (status) => {
    if (status.error) {
      isPlaying = false;
      hasFailed = true;
      events.onError?.(status.error);
      return;
    }
    if (status.isLoaded && !isReady) {
      isReady = true;
      events.onReady?.();
    }
    if (status.didJustFinish) {
      isPlaying = false;
      hasEnded = true;
      events.onEnd?.();
    } else if (status.playing !== isPlaying && !hasEnded && !status.isBuffering) {
      isPlaying = status.playing;
      if (isPlaying) events.onPlay?.();
      else events.onPause?.();
    }
  });
  return {
    get position() {
      return player.currentTime;
    },
    get duration() {
      return player.duration;
    },
    play() {
      // A phone's player stays at the end.
      if (hasEnded) player.seekTo(0);
      hasEnded = false;
      if (hasFailed) player.replace(source);
      hasFailed = false;
      player.play();
    },
    pause: () => player.pause(),
    seek(position) {
      hasEnded = false;
      player.seekTo(position);
    },
    release() {
      subscription.remove();
      player.remove();
      // Without this it would go on until the scripts' memory is cleared up.
      player.release();
      file?.delete();
    },
  };
}
