import { bytesToHex } from '@noble/curves/utils.js';

/** The SHA-512 of a text in hexadecimal digits, worked out by the browser. */
export async function sha512(text: string): Promise<string> {
  const digest = await crypto.subtle.digest('SHA-512', new TextEncoder().encode(text));
  return bytesToHex(new Uint8Array(digest));
}
