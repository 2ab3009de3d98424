import { settings } from '../../base/settings';
import { isConnected } from './connectivity';

const PATIENCE = 5000;

/** Whether a server can be reached; any answer counts, whatever it says. */
export async function reaches(server: string): Promise<boolean> {
  const scheme = settings.buildKind === 'debug' ? 'http' : 'https';
  try {
    if (!(await isConnected())) return false;
    await fetch(`${scheme}://${server}/`, {
      mode: 'no-cors',
      credentials: 'omit',
      cache: 'no-store',
      signal: AbortSignal.timeout(PATIENCE),
    });
    return true;
  } catch {
    return false;
  }
}
