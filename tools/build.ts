import { spawn } from 'node:child_process';
import { existsSync, readdirSync, statSync } from 'node:fs';
import { resolve as absolute, join } from 'node:path';
import { compress } from './compress';
import { giveHeadStart } from './headStart';

export type Platform = 'web' | 'android' | 'ios';

const SOURCES = [
  'index.ts',
  'app.config.js',
  'package-lock.json',
  'metro.config.cjs',
  'src',
  'assets',
  'public',
  'tools/firstPage.ts',
  'tools/headStart.ts',
  'tools/texts.ts',
  'tools/texts-transformer.cjs',
];

/** The time of the last change below a path. */
function changedAt(path: string): number {
  if (!existsSync(path)) return 0;
  const stat = statSync(path);
  if (!stat.isDirectory()) return stat.mtimeMs;
  return Math.max(stat.mtimeMs, ...readdirSync(path).map((name) => changedAt(join(path, name))));
}

export const isFresh = (output: string): boolean =>
  changedAt(join(output, 'metadata.json')) > Math.max(...SOURCES.map(changedAt));

/** Phones take their scripts from `expo run`. What is built for them here is tried, and named by faults. */
const READABLE = ['--no-bytecode', '--no-minify'];

/**
 * Builds the application, or the project of another folder, into a folder; rejects with the
 * builder's own words.
 */
export async function build(
  platform: Platform,
  output: string,
  variables: Record<string, string> = {},
  project = '.',
): Promise<void> {
  const offline = { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_DOTENV: '1' };
  const expo = absolute('node_modules/expo/bin/cli');
  // A page is there sooner with the texts of one language; a phone has them all.
  const isPage = platform === 'web' && project === '.';
  const args = [expo, 'export', '-p', platform, '--output-dir', absolute(output)];
  if (platform !== 'web') args.push(...READABLE);
  const builder = spawn(process.execPath, args, {
    cwd: project,
    env: { ...process.env, ...offline, ...variables, ...(isPage && { TEXTS_APART: '1' }) },
  });
  let words = '';
  for (const stream of [builder.stdout, builder.stderr]) {
    stream.on('data', (data) => {
      words += data;
    });
  }
  await new Promise<void>((resolve, reject) => {
    builder.on('error', reject);
    builder.on('close', (code) => (code ? reject(new Error(words.trim())) : resolve()));
  });
  if (isPage) await giveHeadStart(output);
  if (platform === 'web') await compress(output);
}
