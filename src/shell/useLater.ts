import { useEffect, useState } from 'react';
import { afterFrames } from '../base/afterFrames';

/** Whether the first frames have been drawn. What nobody sees at once can wait for that. */
export function useLater(frames = 1): boolean {
  const [isLater, setLater] = useState(false);
  useEffect(() => afterFrames(frames, () => setLater(true)), [frames]);
  return isLater;
}
