import { BackHandler } from 'react-native';

/** The phone's back key. When the listener answers false, the system acts: it leaves the application. */
export function onBackPress(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}
