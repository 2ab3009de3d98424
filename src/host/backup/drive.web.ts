import { observable } from '../../base/observable';
import { settings } from '../../base/settings';
import { openDisk } from '../storage/disk';
import type { Drive, Progress } from './types';

/** What goes wrong at the account: it lets nobody in, or the connection breaks in the middle. */
type DriveFault = 'refuses' | 'breaks off';
export const driveFault = observable<DriveFault | undefined>(undefined);

/** In so many pieces a backup travels, each taking so many ms. */
const PIECES = 20;
const PACE = 50;

async function travel(onProgress: Progress): Promise<void> {
  for (let piece = 1; piece <= PIECES; piece++) {
    await new Promise((resolve) => setTimeout(resolve, PACE));
    if (driveFault.get() === 'breaks off' && piece > PIECES / 2)
      throw new Error('The connection to the backup account has broken');
    onProgress((100 * piece) / PIECES);
  }
}

const ACCOUNTS: readonly string[] = ['rides@mail.example', 'family@mail.example'];

/** Accounts to try backups out with; they keep what they are given in this very browser. */
function tryOut(): Drive {
  const backups = openDisk('backups');
  return {
    accounts: ACCOUNTS,
    letsIn: (account) => driveFault.get() !== 'refuses' && ACCOUNTS.includes(account),
    async write(account, user, backup, onProgress) {
      if (!backups) throw new Error('This browser keeps no backups');
      await travel(onProgress);
      await backups.write([[account, user, backup]]);
    },
    async read(account, user, onProgress) {
      const [found] = (await backups?.read(account, user, user + 1)) ?? [];
      const backup = found?.[1];
      if (backup !== undefined) await travel(onProgress);
      return backup;
    },
  };
}

/** Where backups are kept: a browser has no accounts, except when the application is tried out. */
export const drive: Drive | undefined = settings.buildKind === 'debug' ? tryOut() : undefined;
