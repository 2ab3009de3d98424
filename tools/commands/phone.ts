/**
 * Brings the application onto the phone that is connected: `android` or `ios`. It finds the stand-in
 * servers, which run here; with `--release` those of a release, which the variables name.
 */
import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { networkInterfaces } from 'node:os';
import { join } from 'node:path';
import { accountTable, startService } from '../../service';
import { PORTS } from '../../service/roles';
import { DEVELOPMENT } from '../development';

const [platform, ...rest] = process.argv.slice(2);
if (platform !== 'android' && platform !== 'ios') {
  console.error('Which phone is it? Say "android" or "ios".');
  process.exit(1);
}
const isAndroid = platform === 'android';
const isRelease = rest.includes('--release');

/** Where the phone finds this computer without a cable. */
const ownAddress = () =>
  Object.values(networkInterfaces())
    .flatMap((all) => all ?? [])
    .find(({ family, internal }) => family === 'IPv4' && !internal)?.address;

function variables(): Record<string, string | undefined> {
  if (isRelease) return {};
  if (isAndroid) return DEVELOPMENT;
  const address = ownAddress();
  if (!address) throw new Error('This computer is in no network in which an iPhone could find it.');
  return {
    ...DEVELOPMENT,
    EXPO_PUBLIC_DEVELOPMENT_ADDRESS: address,
    EXPO_PUBLIC_FILES_HOST: `${address}:${PORTS.files}`,
  };
}

const env = { ...process.env, EXPO_NO_TELEMETRY: '1', ...variables() };

/** Runs one of Expo's commands, which says itself what has gone wrong; nothing comes after that. */
const expo = (...words: string[]) =>
  new Promise<void>((resolve) => {
    const args = ['node_modules/expo/bin/cli', ...words];
    spawn(process.execPath, args, { stdio: 'inherit', env }).on('close', (code) =>
      code === 0 ? resolve() : process.exit(code ?? 1),
    );
  });

const sdk = process.env.ANDROID_HOME ?? process.env.ANDROID_SDK_ROOT;
const ownAdb = sdk && join(sdk, 'platform-tools/adb');
const ADB = ownAdb && existsSync(ownAdb) ? ownAdb : 'adb';

const adb = (...words: string[]) =>
  new Promise<boolean>((resolve) => {
    spawn(ADB, words, { stdio: ['ignore', 'ignore', 'inherit'] })
      .on('error', () => resolve(false))
      .on('close', (code) => resolve(code === 0));
  });

/** Where the phone gets the scripts from that are being worked on. */
const SCRIPTS = 8081;

/** Leads the phone's ports to those of this computer, each time when it is connected. */
async function leadPorts(): Promise<void> {
  while (await adb('wait-for-device')) {
    for (const port of [...Object.values(PORTS), SCRIPTS])
      await adb('reverse', `tcp:${port}`, `tcp:${port}`);
    if (!(await adb('wait-for-disconnect'))) return;
  }
}

if (!isRelease) {
  await startService();
  console.log(accountTable());
}
await expo('prebuild', '--clean', '--platform', platform);
if (isAndroid && !isRelease) leadPorts();
// Without this word an iPhone is only simulated.
const device = isAndroid ? [] : ['--device'];
const release = isAndroid ? ['--variant', 'release'] : ['--configuration', 'Release'];
await expo(`run:${platform}`, ...device, ...(isRelease ? release : []));
process.exit();
