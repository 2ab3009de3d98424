import { showToast } from '../host';
import { createSound, type Sound } from '../ui/audio/sound';

export const PlayerStates = { stopped: 0, playing: 1, paused: 2 } as const;
type PlayerState = (typeof PlayerStates)[keyof typeof PlayerStates];

type OnPlayPause = (isPlaying: boolean) => void;

/** The voice of the installation. It speaks one clip at a time; a clip that was heard can be heard again without a wait. */
export class AudioPlayer {
  playerState: PlayerState = PlayerStates.stopped;
  private clip?: { address: string; sound: Sound };
  private whenAudioEnds?: () => void;

  constructor(private readonly onPlayPause: OnPlayPause) {}

  /** The end is told once, also when the clip can't be played; a clip that is stopped tells nothing. */
  playAudio = (address: string, whenAudioEnds?: () => void): void => {
    if (this.clip?.address !== address) {
      this.stopAudio();
      this.clip = { address, sound: this.load(address) };
    }
    this.whenAudioEnds = whenAudioEnds;
    this.clip.sound.play();
  };

  pauseAudio = (): void => this.clip?.sound.pause();
  resumeAudio = (): void => this.clip?.sound.play();

  stopAudio = (onStopped?: () => void): void => {
    this.playerState = PlayerStates.stopped;
    this.clip?.sound.release();
    this.clip = undefined;
    onStopped?.();
  };

  private load(address: string): Sound {
    let isReady = false;
    return createSound(address, {
      onReady: () => {
        isReady = true;
      },
      onPlay: () => {
        this.playerState = PlayerStates.playing;
        this.onPlayPause(true);
      },
      onPause: () => {
        this.playerState = PlayerStates.paused;
      },
      onEnd: this.end,
      onError: (message) => {
        // What can't be loaded has to be read; the page says the same.
        if (isReady) showToast(message);
        this.stopAudio();
        this.end();
      },
    });
  }

  private end = (): void => {
    this.playerState = PlayerStates.stopped;
    this.onPlayPause(false);
    const { whenAudioEnds } = this;
    this.whenAudioEnds = undefined;
    whenAudioEnds?.();
  };
}
