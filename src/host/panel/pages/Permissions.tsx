/*
 * Lets a person fix the answer to each permission in place of the browser's. A row reads and
 * writes the `permissions` entry of the surroundings.
 */
import type { Permission, PermissionAnswer } from '../../types';
import { Choice } from '../controls';
import { changeSurroundings, useSurroundings } from '../surroundings';

/**
 * A row may stand for several permissions that are answered together; the first one decides which
 * answer is shown as chosen.
 */
const PERMISSIONS: Record<string, (Permission | 'overlay')[]> = {
  'Location in the background': ['android.permission.ACCESS_BACKGROUND_LOCATION'],
  Camera: ['android.permission.CAMERA'],
  Microphone: ['android.permission.RECORD_AUDIO'],
  Contacts: ['android.permission.READ_CONTACTS'],
  Notifications: ['android.permission.POST_NOTIFICATIONS'],
  'Nearby devices': ['android.permission.BLUETOOTH_SCAN', 'android.permission.BLUETOOTH_CONNECT'],
  Storage: ['android.permission.WRITE_EXTERNAL_STORAGE'],
  'Drawing over other apps': ['overlay'],
};
/**
 * Undefined hands the question back to the browser.
 */
const ANSWERS: Record<string, PermissionAnswer | undefined> = {
  'Ask browser': undefined,
  Yes: 'granted',
  No: 'denied',
  Never: 'never_ask_again',
};

export function Permissions() {
  const { permissions } = useSurroundings();
  return Object.entries(PERMISSIONS).map(([name, names]) => (
    <Choice
      key={name}
      name={name}
      options={ANSWERS}
      value={permissions?.[names[0]!]}
      onChoose={(answer) => {
        // The row's answer goes to each of its permissions: No for nearby devices denies both
        // scanning and connecting. The other rows' answers are spread in first, or they would be
        // lost.
        const answers = Object.fromEntries(names.map((permission) => [permission, answer]));
        changeSurroundings({ permissions: { ...permissions, ...answers } });
      }}
    />
  ));
}
