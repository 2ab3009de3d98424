import * as SecureStore from 'expo-secure-store';
import { bytesOf, keptRandom } from './keptRandom';

const protectedStorage = {
  get: (key: string) => SecureStore.getItem(key),
  // Readable while the phone is locked, since the application also works in the background.
  set: (key: string, value: string) =>
    SecureStore.setItem(key, value, {
      keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
    }),
};

let key: Uint8Array | undefined;

/**
 * 32 random bytes in the phone's protected storage, for what has to be encrypted in a file. They
 * never leave this phone: data restored on another one cannot be read there.
 */
export function secretKey(): Uint8Array {
  key ??= bytesOf(keptRandom(protectedStorage, 'secretKey', 32));
  return key;
}
