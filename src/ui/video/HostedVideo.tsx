import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { number, record, text } from '../../base/shapes';
import { hearPage, type PageMessages, taking } from '../page/messages';
import { type PageHandle, PageView } from '../page/PageView';
import { type Clip, playerPage } from './playerPage';

/** A video that plays. */
export interface VideoPlayer {
  /** In seconds, as the player has last told it. */
  readonly position: number;
  play(): void;
  pause(): void;
  seek(position: number): void;
}

interface HostedVideoProps {
  clip: Clip;
  /** `unstarted`, `playing`, `paused` or `ended`. */
  onState: (state: string) => void;
  onDuration: (seconds: number) => void;
  onFail: () => void;
  ref: Ref<VideoPlayer>;
}

const time = record({ position: number, duration: number });

/** The bare picture of a video, which plays at once. */
export function HostedVideo({ clip, onState, onDuration, onFail, ref }: HostedVideoProps) {
  const [source] = useState(() => playerPage(clip));
  const page = useRef<PageHandle>(null);
  const position = useRef(clip.startTime ?? 0);
  const tell = (action: string, message?: number) =>
    page.current?.post(JSON.stringify({ action, message }));
  useImperativeHandle(ref, () => ({
    get position() {
      return position.current;
    },
    play: () => tell('play'),
    pause: () => tell('pause'),
    seek(to) {
      position.current = to;
      tell('seek', to);
    },
  }));
  const messages: PageMessages = {
    state: taking(text, onState),
    time: taking(time, (now) => {
      position.current = now.position;
      onDuration(now.duration);
    }),
    failed: onFail,
  };
  return (
    <PageView
      ref={page}
      {...source}
      listensAtWindow
      isInert
      onLoad={() => {}}
      onFail={onFail}
      onMessage={(said) => hearPage(said, messages)}
    />
  );
}
