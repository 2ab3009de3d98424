import { Emitter } from './Emitter';
import type { Modules } from './modules';

/** The phone's players. What they play is longer than a story, and two at a time nobody understands. */
export function sounds(report: (fault: string) => void): Modules {
  const playing = new Set<AudioPlayer>();

  class AudioPlayer extends Emitter {
    play() {
      playing.add(this);
      if (playing.size > 1) report('One sound is played over another');
      const status = { isLoaded: true, playing: true };
      setTimeout(() => this.emit('playbackStatusUpdate', status));
    }
    pause() {
      playing.delete(this);
    }
    /** The phone only loses sight of it. */
    remove() {}
    release() {
      playing.delete(this);
    }
  }
  return { ExpoAudio: { AudioPlayer } };
}
