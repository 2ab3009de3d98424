import { platform } from '../host';

/** Whether an iPhone has a notch, by its maker's id of the model. */
export function checkiPhoneWithNotch(deviceId: string | undefined): boolean | undefined {
  if (!deviceId) {
    console.error('Error in checkiPhoneWithNotch, deviceId is undefined');
    return undefined;
  }
  const [, major, minor] = /^iPhone(\d+),(\d+)/.exec(deviceId)?.map(Number) ?? [];
  if (platform.isAndroid || !major) return false;
  return major > 10 || (major === 10 && (minor === 3 || minor === 6));
}
