import { useWindowDimensions } from 'react-native';

const LEAST = 160;

/** The side of a square picture, which leaves `rest` of the screen's height to what has to be seen too. */
export function usePictureSide(rest: number, most = 360): number {
  const { width, height } = useWindowDimensions();
  return Math.min(width - 32, Math.max(LEAST, height - rest), most);
}
