import { memo } from 'react';
import { Polyline } from 'react-native-maps';
import type { TrackLine } from '../playback/lines';

/** A long line is not drawn anew whenever something moves on the map. */
export const TrackLineView = memo(
  ({ line: { color, width, points }, zIndex }: { line: TrackLine; zIndex: number }) => (
    <Polyline
      coordinates={points.map(({ latitude, longitude }) => ({ latitude, longitude }))}
      strokeColor={color}
      strokeWidth={width}
      lineCap="round"
      lineJoin="round"
      zIndex={zIndex}
    />
  ),
);
