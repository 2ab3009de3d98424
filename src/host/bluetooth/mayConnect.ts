import { permissions } from '../permissions/permissions';
import { platform } from '../phone/platform';
import { tellBluetooth } from './events';

/** The first version of Android that asks the user about devices nearby. */
const ASKS_FROM = 31;

export const say = (action: string, data: unknown): void =>
  tellBluetooth('btMsg', { action, data });

export const fail = (address: string, message: string): void =>
  tellBluetooth('connOnError', { address, message });

/** Older versions of Android let only those search who may know where the phone is. */
export async function askToSearch(): Promise<void> {
  if (!platform.isAndroid || platform.version >= ASKS_FROM) return;
  const answer = await permissions.request('android.permission.ACCESS_FINE_LOCATION');
  if (answer !== 'granted') throw new Error('A search takes the permission for the location');
}

/** Whether a link can be opened, after telling the application so; `obstacle` is what is in its way. */
export async function mayConnect(address: string, obstacle?: string): Promise<boolean> {
  const isAsked = platform.isAndroid && platform.version >= ASKS_FROM;
  if (isAsked && !(await permissions.check('android.permission.BLUETOOTH_CONNECT'))) {
    // The application asks for the permission, and then once more for the link.
    say('nearbyDenied', address);
    return false;
  }
  say(obstacle ? 'btDenied' : 'btAllowed', address);
  if (obstacle) fail(address, obstacle);
  return !obstacle;
}
