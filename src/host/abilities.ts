import { NativeModules } from 'react-native';

/** Whether the phone can run newer scripts than those it was installed with. */
export const takesScripts = Boolean(NativeModules.EB);

/** Whether the phone can make videos of rides. */
export const makesVideos = Boolean(NativeModules.EB);

/** Whether the phone can notice that its owner falls. */
export const noticesFalls = Boolean(NativeModules.EB);
