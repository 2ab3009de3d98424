import { memo } from 'react';
import { Polyline } from 'react-native-maps';
import type { TrackLine } from '../playback/lines';

/** A long track is not drawn anew whenever something moves on the map. */
export const TrackView = memo(({ track }: { track: readonly TrackLine[] }) =>
  track.map(({ color, width, points }, i) => (
    <Polyline
      // biome-ignore lint/suspicious/noArrayIndexKey: the lines have no names, and are replaced together
      key={i}
      coordinates={points.map(({ latitude, longitude }) => ({ latitude, longitude }))}
      strokeColor={color}
      strokeWidth={width}
      lineCap="round"
      lineJoin="round"
      zIndex={i}
    />
  )),
);
