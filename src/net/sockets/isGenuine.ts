import { ed25519 } from '@noble/curves/ed25519.js';
import { asciiToBytes, hexToBytes } from '@noble/curves/utils.js';
import { CL } from '../../base/services';
import { settings } from '../../base/settings';
import { sha512 } from './sha512';

/**
 * Whether a downloaded script comes from the makers and is meant for this platform, product,
 * application version and script version.
 */
export async function isGenuine(
  download: XMLHttpRequest,
  purpose: readonly (string | number)[],
): Promise<boolean> {
  const signature = download.getResponseHeader('x-script-signature') ?? '';
  try {
    // Scripts are long: to check the signature of the text itself would stop the screen for seconds.
    const signed = [...purpose, await sha512(download.response)].join('\n');
    return ed25519.verify(
      hexToBytes(signature),
      asciiToBytes(signed),
      hexToBytes(settings.scriptKey),
    );
  } catch (error) {
    CL.logException('A script could not be verified', error);
    return false;
  }
}
