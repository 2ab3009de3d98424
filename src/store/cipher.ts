import { xchacha20poly1305 } from '@noble/ciphers/chacha.js';
import {
  bytesToHex,
  bytesToUtf8,
  hexToBytes,
  managedNonce,
  utf8ToBytes,
} from '@noble/ciphers/utils.js';
import { randomBytes } from '../host/storage/randomBytes';
import { secretKey } from '../host/storage/secretKey';

/** Each text gets a random nonce of its own, which goes before it. */
const cipher = managedNonce(xchacha20poly1305, (length) => randomBytes(length!));

/** Encrypts a text for this phone, as hexadecimal digits. */
export const encrypt = (text: string): string =>
  bytesToHex(cipher(secretKey()).encrypt(utf8ToBytes(text)));

/** Throws when the text was changed, or encrypted on another phone. */
export const decrypt = (digits: string): string =>
  bytesToUtf8(cipher(secretKey()).decrypt(hexToBytes(digits)));
