import { setAudioModeAsync } from 'expo-audio';

let isSet = false;

/**
 * What the user starts is heard also while the ring switch of an iPhone is off. While an iPhone may
 * record, it plays through the earpiece.
 */
export function setMode(allowsRecording: boolean): Promise<void> {
  isSet = true;
  return setAudioModeAsync({ allowsRecording, playsInSilentMode: true });
}

/** Before the first sound; a recording that runs goes on. */
export function prepareToPlay(): void {
  if (!isSet) setMode(false).catch((error) => console.warn('Sounds follow the ring switch', error));
}
