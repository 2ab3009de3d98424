import { hmac as digestWith } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** The HMAC of a text in hexadecimal digits; null for an algorithm that is not known here. */
export function hmac(
  text: string,
  key: string,
  algorithm: string,
  callback: (digest: string | null) => void,
): void {
  const isKnown = algorithm === 'HmacSHA256';
  callback(isKnown ? bytesToHex(digestWith(sha256, utf8ToBytes(key), utf8ToBytes(text))) : null);
}
