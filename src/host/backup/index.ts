import { sendHostEvent } from '../events';
import { keptHistory, restoreHistory } from '../history';
import { deviceInfo } from '../phone/deviceInfo';
import { phoneData } from '../phoneData';
import { keptRides, noteCopies, restoreRides } from '../rideStore/keptRides';
import { storage } from '../storage/storage';
import type { BackupModule } from '../types';
import { drive } from './drive';
import { hasAll, type Kept, merge } from './merge';

/** Whether there is anywhere to keep a backup. */
export const hasDrive = drive !== undefined;

/** The account that each user of the phone has chosen. */
const keyOf = (user: number) => `backupAccount.${user}`;

const owner = () => phoneData.get('owner')?.();

/** The user with the chosen account, without which nothing can be kept or brought back. */
function signedIn() {
  const user = owner();
  const account = user && storage.get(keyOf(user.idx));
  if (!drive || !account) throw new Error('No account is signed in');
  return { ...user, account, drive };
}

/** Above 100 a backup is made ready for its way. */
const PREPARING = 101;

/** So often a backup is written when another phone writes its own over it. */
const MOST_TRIES = 2;

let isBackingUp = false;

/** Collects what the phone keeps of the vehicles' past, and adds it to what the account has. */
async function backUp(vehicles: readonly number[]) {
  const { idx, account, drive, vehicles: own } = signedIn();
  const recorded = await keptRides(own);
  const kept: Kept[] = [];
  for (const [i, vid] of vehicles.entries()) {
    const days = await keptHistory(vid);
    const rides = recorded.get(vid);
    if (days.length || rides) kept.push({ vid, days, rides });
    const percent = Math.floor((100 * (i + 1)) / vehicles.length);
    sendHostEvent('rbkpp', { backupProgress: true, percent });
  }
  const before = await drive.read(account, idx, () =>
    sendHostEvent('rbkpp', { backupProgress: true, percent: PREPARING }),
  );
  const isDeleted = phoneData.get('isDeletedRide') ?? (() => false);
  let merged = merge(before ? JSON.parse(before) : [], kept, isDeleted);
  let text = JSON.stringify(merged);
  // A phone that keeps nothing may still have deleted something.
  const hasNews = kept.length > 0 || text !== (before ?? '[]');
  if (hasNews) {
    for (let tries = 1; ; tries++) {
      if (owner()?.idx !== idx) throw new Error('The user has logged out');
      await drive.write(account, idx, text, (percent) => {
        if (percent < 100) sendHostEvent('rbkpp', { uploadingOnDrive: true, percent });
      });
      const there: Kept[] = JSON.parse((await drive.read(account, idx, () => {})) ?? '[]');
      if (hasAll(there, merged)) break;
      if (tries === MOST_TRIES) throw new Error('The account has not kept the whole backup');
      merged = merge([...merged, ...there], kept, isDeleted);
      text = JSON.stringify(merged);
    }
    await noteCopies(kept.flatMap(({ rides = [] }) => rides));
    sendHostEvent('rbkpp', { uploadingOnDrive: true, percent: 100 });
  }
  return {
    ts: Date.now(),
    vehDtls: (hasNews ? merged : []).map(({ vid, ...past }) => {
      return { vid, size: JSON.stringify(past).length };
    }),
    devInfo: `${deviceInfo.brand} ${deviceInfo.model}`,
  };
}

async function restore(): Promise<void> {
  const { idx, account, vehicles, drive } = signedIn();
  const backup = await drive.read(account, idx, (percent) => {
    // All is done only when the rides are in their place.
    if (percent < 100) sendHostEvent('rbkpp', { percent });
  });
  if (!backup) return sendHostEvent('rbkpp', { hasFailed: true, hasNone: true });
  const kept: Kept[] = JSON.parse(backup);
  for (const { vid, days, rides = [] } of kept) {
    if (!vehicles.includes(vid)) continue;
    if (owner()?.idx !== idx) throw new Error('The user has logged out');
    await restoreHistory({ vid, days });
    await restoreRides(vid, rides);
  }
  sendHostEvent('rbkpp', { percent: 100 });
}

/** Keeps the past of the vehicles in an account, as far as there is one. */
export const backup: BackupModule = {
  getGoogleAccounts: (callback) => callback([...(drive?.accounts ?? [])]),
  loginAndAuthorise(account, callback) {
    const user = owner();
    if (!user || !drive?.letsIn(account)) {
      callback('The account refuses the sign-in');
      return;
    }
    storage.set(keyOf(user.idx), account);
    callback(null, account);
  },
  getLastSignedInAccount(callback) {
    const user = owner();
    const account = (user && storage.get(keyOf(user.idx))) ?? '';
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
