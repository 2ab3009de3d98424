import { storage } from '../kept/storage';
import { observable } from '../notifications/observable';

/** The accounts that a phone without its own modules has. */
export const ACCOUNTS: readonly string[] = ['rides@mail.example', 'family@mail.example'];

/** What goes wrong at the account: it lets nobody in, or the connection breaks in the middle. */
export type DriveFault = 'refuses' | 'breaks off';
export const driveFault = observable<DriveFault | undefined>(undefined);

/** In so many pieces a backup travels, each taking so many ms. */
const PIECES = 20;
const PACE = 50;

/** Moves a text piece by piece, telling how far it is in percent; rejects when the way breaks. */
export async function transfer(text: string, onProgress: (percent: number) => void) {
  const size = Math.ceil(text.length / PIECES) || 1;
  let arrived = '';
  while (arrived.length < text.length) {
    await new Promise((resolve) => setTimeout(resolve, PACE));
    const percent = Math.floor((100 * arrived.length) / text.length);
    if (driveFault.get() === 'breaks off' && percent >= 50) {
      throw new Error('The connection to the backup account has broken');
    }
    arrived += text.slice(arrived.length, arrived.length + size);
    onProgress(Math.floor((100 * arrived.length) / text.length));
  }
  return arrived;
}

const keyOf = (account: string) => `backup.${account}`;

/** What an account keeps: its last whole backup. */
export const drive = {
  read: (account: string): string | null => storage.get(keyOf(account)),
  write: (account: string, backup: string): void => storage.set(keyOf(account), backup),
};
