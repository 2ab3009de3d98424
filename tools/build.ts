import { spawn } from 'node:child_process';
import { existsSync, readdirSync, statSync } from 'node:fs';
import { resolve as absolute, join } from 'node:path';
import { compress } from './compress';

export type Platform = 'web' | 'android' | 'ios';

const SOURCES = [
  'index.ts',
  'app.json',
  'package-lock.json',
  'metro.config.cjs',
  'src',
  'assets',
  'public',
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
  const args = [expo, 'export', '-p', platform, '--output-dir', absolute(output)];
  const builder = spawn(process.execPath, args, {
    cwd: project,
    env: { ...process.env, ...offline, ...variables },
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
  if (platform === 'web') await compress(output);
}
