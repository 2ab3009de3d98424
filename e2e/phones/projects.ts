/**
 * Generates the projects of both phones in a copy, and looks whether they have what the application
 * can't do without there: `npx tsx e2e/phones/projects`.
 */
import { execFileSync } from 'node:child_process';
import { cpSync, mkdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { resolve } from 'node:path';

/**
 * Relative, like the sources, so the script has to be started in the project's root.
 */
const COPY = '.cache/projects';
const SOURCES = ['app.config.js', 'package.json', 'assets'];
/**
 * The keys and the domain come back in what is wanted below: `own.example` has to turn up as
 * `share.own.example`. Change both together.
 */
const VARIABLES = {
  CI: '1',
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_PUBLIC_ANDROID_MAP_KEY: 'android-key',
  EXPO_PUBLIC_IOS_MAP_KEY: 'ios-key',
  EXPO_PUBLIC_DOMAIN: 'own.example',
};

/**
 * The tag is left open so that further attributes can follow, as for BLUETOOTH_SCAN, while the
 * closing quote keeps longer names from matching.
 */
const permission = (name: string) => `<uses-permission android:name="android.permission.${name}"`;
/**
 * The value stands directly behind its key, so the same value under another key doesn't count.
 */
const entry = (key: string, value: string) => `<key>${key}</key>${value}`;

/** What each file has to say, whatever blanks are in it. */
const WANTED: Readonly<Record<string, readonly string[]>> = {
  'android/app/src/main/AndroidManifest.xml': [
    '<meta-data android:name="com.google.android.geo.API_KEY" android:value="android-key"',
    permission('ACCESS_BACKGROUND_LOCATION'),
    permission('FOREGROUND_SERVICE_LOCATION'),
    permission('POST_NOTIFICATIONS'),
    permission('RECEIVE_BOOT_COMPLETED'),
    permission('REQUEST_IGNORE_BATTERY_OPTIMIZATIONS'),
    permission('BLUETOOTH_CONNECT'),
    `${permission('BLUETOOTH_SCAN')} android:usesPermissionFlags="neverForLocation"`,
    '<data android:scheme="https" android:host="share.own.example" android:pathPrefix="/shared"',
  ],
  'ios/Tarvo/Info.plist': [
    entry('GMSApiKey', '<string>ios-key</string>'),
    entry('UIBackgroundModes', '<array><string>fetch</string><string>location</string></array>'),
    entry('NSLocationAlwaysAndWhenInUseUsageDescription', '<string>Tarvo'),
    entry('NSBluetoothAlwaysUsageDescription', '<string>Tarvo'),
  ],
  'ios/Tarvo/Tarvo.entitlements': [
    entry(
      'com.apple.developer.associated-domains',
      '<array><string>applinks:share.own.example</string></array>',
    ),
    '<key>aps-environment</key>',
  ],
};

/**
 * Applied to the file and to what is wanted alike, so indentation and line breaks between tags
 * make no difference.
 */
const packed = (text: string) => text.replace(/\s/g, '');

// A run that threw halfway leaves its copy behind; `force` lets the first run pass, when there is
// none.
rmSync(COPY, { recursive: true, force: true });
mkdirSync(COPY, { recursive: true });
for (const source of SOURCES) cpSync(source, `${COPY}/${source}`, { recursive: true });
// The target is absolute because a relative one would be looked up from the directory of the link.
symlinkSync(resolve('node_modules'), `${COPY}/node_modules`);
// Without input no question can hold it up, and only its errors are shown. A failing exit code
// throws, which ends the script before anything is compared.
execFileSync(process.execPath, ['node_modules/expo/bin/cli', 'prebuild', '--no-install'], {
  cwd: COPY,
  env: { ...process.env, ...VARIABLES },
  stdio: ['ignore', 'ignore', 'inherit'],
});

const missing = Object.entries(WANTED).flatMap(([file, wanted]) => {
  // A file that wasn't generated at all throws here instead of being listed as missing.
  const text = packed(readFileSync(`${COPY}/${file}`, 'utf8'));
  return wanted.filter((one) => !text.includes(packed(one))).map((one) => `${file}: ${one}`);
});
// Removes the link to the installed packages, not what it points to.
rmSync(COPY, { recursive: true });
for (const one of missing) console.error(`Missing in ${one}`);
if (!missing.length) console.log('✓ the projects of both phones');
process.exit(missing.length ? 1 : 0);
