import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';

/** The SHA-512 of a text in hexadecimal digits, worked out by the system. */
export const sha512 = (text: string): Promise<string> =>
  digestStringAsync(CryptoDigestAlgorithm.SHA512, text);
