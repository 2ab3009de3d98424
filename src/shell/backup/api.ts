import { AppConfig } from '../../host/config';
import { request } from '../../net';

/** What the phone tells of a backup that has reached the account; the rest is its own. */
export interface BackupDetails {
  /** In ms. */
  ts: number;
  devInfo: string;
  /** Empty when there was nothing to keep. */
  vehDtls?: readonly unknown[];
}

/** Tells the server that there is a backup. */
export const saveBackupDetails = (uid: number, details: BackupDetails) =>
  request({
    method: 'POST',
    path: '/gl/users/backup/insertbackupdtls',
    body: {
      ...details,
      uid,
      ts: details.ts / 1000,
      devInfo: `${details.devInfo}|${AppConfig.versions}`,
    },
    context: 'insertbackupdtls',
  });
