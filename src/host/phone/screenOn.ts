import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

const warn = () => console.warn('The screen may go off');

/** So many want it on. */
let wishes = 0;

/** Keeps the screen on for as long as the user only looks at it. */
export const screenOn = {
  addScreenOnFlag() {
    if (!wishes++) activateKeepAwakeAsync().catch(warn);
  },
  clearScreenOnFlag() {
    if (!--wishes) deactivateKeepAwake().catch(() => {});
  },
};
