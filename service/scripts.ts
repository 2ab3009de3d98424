import {
  createHash,
  createPrivateKey,
  createPublicKey,
  generateKeyPairSync,
  type KeyObject,
  randomUUID,
  sign,
} from 'node:crypto';
import { existsSync, linkSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** Development machines sign with a key of their own, made at the first start and never shared. */
const FOLDER = join(import.meta.dirname, '../.cache/service');
const FILE = join(FOLDER, 'signing-key.pem');

let key: KeyObject | undefined;

function signingKey(): KeyObject {
  if (key) return key;
  if (!existsSync(FILE)) {
    mkdirSync(FOLDER, { recursive: true });
    const { privateKey } = generateKeyPairSync('ed25519');
    const draft = `${FILE}.${randomUUID()}`;
    writeFileSync(draft, privateKey.export({ type: 'pkcs8', format: 'pem' }), { mode: 0o600 });
    try {
      // Of several processes that start at the same moment, the first one's key holds for all.
      linkSync(draft, FILE);
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code !== 'EEXIST') throw error;
    } finally {
      rmSync(draft);
    }
  }
  key = createPrivateKey(readFileSync(FILE));
  return key;
}

/** The 32 bytes with which the application checks a script, as hexadecimal text. */
export function scriptPublicKey(): string {
  const { x = '' } = createPublicKey(signingKey()).export({ format: 'jwk' });
  return Buffer.from(x, 'base64url').toString('hex');
}

/** A secret of this machine for other signatures, so that there is one file to keep safe. */
export const machineSecret = () =>
  createHash('sha256')
    .update(signingKey().export({ type: 'pkcs8', format: 'der' }))
    .digest('hex');

/** The header of a script's answer that carries its signature. */
export const SIGNATURE = 'x-script-signature';

type Platform = 'android' | 'ios';

export interface Script {
  prodId: number;
  appver: number;
  jsver: number;
  text: string;
  /** A wrong one, to see it refused. */
  signature?: string;
}

export const scriptPath = (platform: Platform, { prodId, appver, jsver }: Script) =>
  `/mobileapp/${platform}.p.${prodId}.a.${appver}.j.${jsver}.js`;

/**
 * Binds the text to the one platform, product and versions that it is meant for. The text enters by
 * its hash, which a phone's system computes at once, while its scripts would take seconds.
 */
export function signatureOf(platform: Platform, { prodId, appver, jsver, text }: Script): string {
  const digest = createHash('sha512').update(text).digest('hex');
  const message = [platform, prodId, appver, jsver, digest].join('\n');
  return sign(null, Buffer.from(message), signingKey()).toString('hex');
}
