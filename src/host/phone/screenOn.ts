import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

const warn = () => console.warn('The screen may go off');

/** Keeps the screen on for as long as the user only looks at it. */
export const screenOn = {
  addScreenOnFlag: () => void activateKeepAwakeAsync().catch(warn),
  clearScreenOnFlag: () => void deactivateKeepAwake().catch(() => {}),
};
