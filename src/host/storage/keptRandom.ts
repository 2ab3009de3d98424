import { randomBytes } from './randomBytes';

interface Texts {
  get(key: string): string | null;
  set(key: string, value: string): void;
}

const hex = (bytes: Uint8Array) =>
  Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');

/** The random text that belongs to this installation, as hexadecimal digits; made when first read. */
export function keptRandom(texts: Texts, key: string, length: number): string {
  const known = texts.get(key);
  if (known) return known;
  const made = hex(randomBytes(length));
  texts.set(key, made);
  return made;
}

export const bytesOf = (digits: string): Uint8Array =>
  Uint8Array.from(digits.match(/../g) ?? [], (pair) => Number.parseInt(pair, 16));
