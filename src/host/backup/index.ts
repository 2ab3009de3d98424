import { sendHostEvent } from '../events';
import { storage } from '../kept/storage';
import { deviceInfo } from '../phone/deviceInfo';
import { phoneData } from '../phoneData';
import type { BackupModule } from '../types';
import { ACCOUNTS, drive, driveFault, transfer } from './drive';

const SIGNED_IN = 'backupAccount';

let isBackingUp = false;

/** Collects what the phone keeps, vehicle by vehicle, and brings it to the account. */
async function backUp(vehicles: readonly number[]) {
  const account = storage.get(SIGNED_IN);
  if (!account) throw new Error('No account is signed in');
  const rides: unknown[] = [];
  for (const vehicle of vehicles) {
    rides.push(phoneData.get('rides')?.of(vehicle));
    const percent = Math.floor((100 * rides.length) / vehicles.length);
    sendHostEvent('rbkpp', { backupProgress: true, percent });
    await new Promise((resolve) => setTimeout(resolve, 0));
  }
  const arrived = await transfer(JSON.stringify(rides), (percent) =>
    sendHostEvent('rbkpp', { uploadingOnDrive: true, percent }),
  );
  drive.write(account, arrived);
  return {
    ts: Date.now(),
    vehDtls: vehicles.map((vid, i) => ({ vid, size: JSON.stringify(rides[i]).length })),
    devInfo: `${deviceInfo.brand} ${deviceInfo.model}`,
  };
}

async function restore(): Promise<void> {
  const backup = drive.read(storage.get(SIGNED_IN) ?? '');
  if (!backup) throw new Error('The account keeps no backup');
  const arrived = await transfer(backup, (percent) => {
    // All is done only when the rides are in their place.
    if (percent < 100) sendHostEvent('rbkpp', { percent });
  });
  for (const rides of JSON.parse(arrived)) phoneData.get('rides')?.bringBack(rides);
  sendHostEvent('rbkpp', { percent: 100 });
}

/** Backup and restore with a stand-in account, which keeps what it is given on this very device. */
export const backup: BackupModule = {
  getGoogleAccounts: (callback) => callback([...ACCOUNTS]),
  loginAndAuthorise(account, callback) {
    if (driveFault.get() === 'refuses' || !ACCOUNTS.includes(account)) {
      callback('The account refuses the sign-in');
      return;
    }
    storage.set(SIGNED_IN, account);
    callback(null, account);
  },
  getLastSignedInAccount(callback) {
    const account = storage.get(SIGNED_IN) ?? '';
    callback(account, account !== '');
  },
  checkUploadInProgress: (callback) => callback(isBackingUp),
  resetLastBackUp() {
    isBackingUp = false;
  },
  async startBackup(vehicles) {
    isBackingUp = true;
    let data = '';
    try {
      data = JSON.stringify(await backUp(vehicles));
    } catch (error) {
      console.error('The backup has failed', error);
    }
    isBackingUp = false;
    sendHostEvent('bu', [{ data }]);
  },
  startRestore() {
    restore().catch((error) => {
      console.error('The restore has failed', error);
      sendHostEvent('rbkpp', { hasFailed: true });
    });
  },
};
