import type { Sound, SoundEvents } from './sound';

/** The browser's own player, as it alone tells when it may not play or can't. */
export function createSound(address: string, events: SoundEvents = {}): Sound {
  const media = new Audio(address);
  const isReleased = new AbortController();
  const on = (name: string, listener: () => void) =>
    media.addEventListener(name, listener, { signal: isReleased.signal });
  on('loadedmetadata', () => events.onReady?.());
  let isPlaying = false;
  on('playing', () => {
    // It also says so after each wait for more of the clip.
    if (!isPlaying) events.onPlay?.();
    isPlaying = true;
  });
  on('pause', () => {
    isPlaying = false;
    if (!media.ended) events.onPause?.();
  });
  on('ended', () => events.onEnd?.());
  on('error', () => events.onError?.(media.error?.message ?? ''));
  return {
    get position() {
      return media.currentTime;
    },
    get duration() {
      return Number.isFinite(media.duration) ? media.duration : 0;
    },
    play() {
      if (media.error) media.load();
      media.play().catch((error: Error) => {
        // What can't be loaded has told so itself, and who has paused it knows.
        const isKnown = media.error || error.name === 'AbortError';
        if (!isKnown && !isReleased.signal.aborted) events.onError?.(error.message);
      });
    },
    pause: () => media.pause(),
    seek(position) {
      media.currentTime = position;
    },
    release() {
      isReleased.abort();
      media.pause();
      media.removeAttribute('src');
      media.load();
    },
  };
}
