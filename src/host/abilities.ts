import { NativeModules, Platform } from 'react-native';
import { platform } from './phone/platform';

/** Whether the phone can run newer scripts than those it was installed with. */
export const takesScripts = Boolean(NativeModules.EB);

/** Whether the phone can make videos of rides. */
export const makesVideos = Boolean(NativeModules.EB);

/** Whether the phone can notice that its owner falls. */
export const noticesFalls = Boolean(NativeModules.EB);

/** Whether the phone can be told what counts as a fall. A browser only keeps it. */
export const takesFallSensitivity = Platform.OS === 'web' || noticesFalls;

/** A browser plays it. */
const hasOwnBluetooth = Platform.OS === 'web' || Boolean(NativeModules.Bluetooth);

/** Whether the phone can tell if it shares its internet over Bluetooth. */
export const tellsTethering = hasOwnBluetooth;

/** Whether the phone can open a link to a tracker. */
export const linksTracker = (isLowEnergy: boolean): boolean =>
  hasOwnBluetooth || (platform.isAndroid && isLowEnergy);

/** Whether the phone can fetch a newer version of the application from its store by itself. */
export const updatesItself = (): boolean => platform.isAndroid && Boolean(NativeModules.NativeBL);
