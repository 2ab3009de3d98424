import { useFonts } from 'expo-font';
import { faces } from './faces';

/** True once texts can be drawn. */
export function useTextFonts(): boolean {
  const [areLoaded, error] = useFonts(faces);
  return areLoaded || !!error;
}
