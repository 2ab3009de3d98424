import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

function onPath(): string | undefined {
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of NAMES) {
      const file = join(folder, name);
      try {
        accessSync(file, constants.X_OK);
        return file;
      } catch {
        // not here
      }
    }
  }
  return undefined;
}

/**
 * The browser for flows and pictures: the one named by CHROMIUM, else the one on PATH. Debian gets
 * its package when we may install it.
 */
export function findChromium(): string {
  const found = process.env.CHROMIUM || onPath();
  if (found) return found;
  if (existsSync('/etc/debian_version') && process.getuid?.() === 0) {
    console.log('Installing Chromium …');
    for (const args of [['update'], ['install', '-y', '--no-install-recommends', 'chromium']]) {
      spawnSync('apt-get', args, { stdio: ['ignore', 'ignore', 'inherit'] });
    }
    const installed = onPath();
    if (installed) return installed;
  }
  throw new Error(
    'The browser flows need Chromium. Install it (for example "apt install chromium" or "brew install chromium"), or set CHROMIUM to the path of its program.',
  );
}
