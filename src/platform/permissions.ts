import { NativeBL, platform, showToast } from '../host';
import { ERROR_CODES } from '../store/constants';
import { getLabel } from '../store/labels';
import { askTogether, customPermissionAndroid, isHeld } from './askPermission';
import { explainRefusal } from './permissionDialogs';

/** The versions of Android from which on it treats a permission as we do today. */
const STORAGE_FREE_FROM = 30;
const NEARBY_DEVICES_ASKED_FROM = 31;
const NOTIFICATIONS_ASKED_FROM = 33;

export const cameraPermission = async () =>
  (await customPermissionAndroid('android.permission.CAMERA')) === 'granted';

export async function contactsPermissionAndroid(showAlerts = true): Promise<boolean> {
  const answer = await customPermissionAndroid('android.permission.READ_CONTACTS');
  if (answer === 'granted') return true;
  if (showAlerts) {
    explainRefusal(answer, 'CONTACT_PERMISSION_DENIED', 'CONTACTS_PERM_NEVER_ASK_AGAIN');
  }
  return false;
}

export const checkRecordAudioPermission = async () =>
  !platform.isAndroid || isHeld('android.permission.RECORD_AUDIO');

export async function requestRecordAudioPermission(): Promise<boolean> {
  const answer = await customPermissionAndroid('android.permission.RECORD_AUDIO', {
    title: getLabel('MICROPHONE_PERMISSION_T'),
    message: getLabel('MICROPHONE_PERMISSION'),
    buttonNeutral: getLabel('ASK_ME_LATER'),
    buttonNegative: getLabel('CANCEL_BUTTON'),
    buttonPositive: getLabel('OK_BUTTON'),
  });
  return answer === 'granted';
}

/** Why a promise for a permission was not kept: which one, and the phone's answer. */
export class PermissionRefused extends Error {
  constructor(
    readonly id: number,
    readonly msg: string,
  ) {
    super(`Permission ${id} refused: ${msg}`);
  }
}

/** Resolves when files may be written where other applications find them. */
export async function storagePermission(): Promise<void> {
  if (platform.version >= STORAGE_FREE_FROM) return;
  const answer = await customPermissionAndroid('android.permission.WRITE_EXTERNAL_STORAGE');
  if (answer !== 'granted') throw new PermissionRefused(ERROR_CODES.STORAGE_DENIED, answer);
}

/** Resolves when the application may draw over others. */
export async function overlayPermission(): Promise<void> {
  const answer = await new Promise<string>((resolve) =>
    NativeBL.checkAndRequestOverlayPermission(resolve),
  );
  if (answer !== 'granted') throw new PermissionRefused(ERROR_CODES.OVERLAY_DENIED, answer);
}

/** Asks for devices nearby. On iOS only the settings help, since the system has asked already. */
export async function requestBluetoothPermission(): Promise<boolean> {
  if (!platform.isAndroid) {
    showToast(getLabel('BLUETOOTH_DENIED_IOS'), true);
    return false;
  }
  if (platform.version < NEARBY_DEVICES_ASKED_FROM) return true;
  const answers = await askTogether(
    'android.permission.BLUETOOTH_SCAN',
    'android.permission.BLUETOOTH_CONNECT',
  );
  if (answers.every((answer) => answer === 'granted')) return true;
  const isForGood = answers.includes('never_ask_again');
  showToast(getLabel(isForGood ? 'NEARBY_DEVICES_SETTINGS' : 'NEARBY_DEVICES_DENIED'));
  return false;
}

/** Older systems let every application show notifications. */
export async function requestNotificationPermission(): Promise<void> {
  if (!platform.isAndroid || platform.version < NOTIFICATIONS_ASKED_FROM) return;
  const answer = await customPermissionAndroid('android.permission.POST_NOTIFICATIONS');
  if (answer !== 'granted') showToast(getLabel('ENABLE_NOTIF_TEXT'));
}
