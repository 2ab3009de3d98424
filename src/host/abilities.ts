import { NativeModules } from 'react-native';
import { platform } from './phone/platform';

/** Whether the phone can run newer scripts than those it was installed with. */
export const takesScripts = Boolean(NativeModules.EB);

/** Whether the phone can make videos of rides. */
export const makesVideos = Boolean(NativeModules.EB);

/** Whether the phone can notice that its owner falls. */
export const noticesFalls = Boolean(NativeModules.EB);

/** Whether the phone can fetch a newer version of the application from its store by itself. */
export const updatesItself = (): boolean => platform.isAndroid && Boolean(NativeModules.NativeBL);
