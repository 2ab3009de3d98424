import { type RefObject, useEffect, useState } from 'react';
import { getLabel } from '../../store/labels';
import { getTimeInMinsAndSecs } from '../../texts/numbers';
import { Slider } from '../kit';
import type { VideoPlayer } from './HostedVideo';

interface SeekbarProps {
  playerRef: RefObject<VideoPlayer | null>;
  /** In seconds. */
  duration: number;
  /** Told the last position that it has shown. */
  cleanUp?: (position: number) => void;
}

/** Shows how far a video has come, and leads to any moment of it. */
export function Seekbar({ playerRef, duration, cleanUp }: SeekbarProps) {
  const [position, setPosition] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setPosition(playerRef.current?.position ?? 0), 1000);
    return () => clearInterval(timer);
  }, [playerRef]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another position is worth telling
  useEffect(() => cleanUp?.(position), [position]);
  return (
    <Slider
      accessibilityLabel={getLabel('VIDEO_POSITION')}
      valueText={getTimeInMinsAndSecs(position * 1000)}
      value={position}
      max={duration}
      onChange={(to) => {
        setPosition(to);
        playerRef.current?.seek(to);
      }}
      color="#CC2F2A"
      restColor="#AAAAAA"
      style={{ flex: 1 }}
    />
  );
}
