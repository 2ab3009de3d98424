import { bytesOf, keptRandom } from './keptRandom';
import { storage } from './storage.web';

let key: Uint8Array | undefined;

/**
 * 32 random bytes for what has to be encrypted in a file. A browser has no protected storage that
 * can be read at once. The key lies in another place than the database, so a copy of the database
 * file alone tells nothing; it does not help against scripts of this page, or against someone who
 * holds the whole browser profile.
 */
export function secretKey(): Uint8Array {
  key ??= bytesOf(keptRandom(storage, 'secretKey', 32));
  return key;
}
