/**
 * Runs one of the project's commands (tools/commands/NAME.ts), after installing the packages when
 * they are missing or older than the lock file. It needs nothing but Node.js and npm itself.
 */
import { spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = dirname(dirname(fileURLToPath(import.meta.url)));
const lock = join(root, 'package-lock.json');
const installed = join(root, 'node_modules/.package-lock.json');

const run = (command, args) =>
  spawnSync(command, args, { cwd: root, stdio: 'inherit', shell: process.platform === 'win32' })
    .status ?? 1;

if (!existsSync(installed) || statSync(installed).mtimeMs < statSync(lock).mtimeMs) {
  console.log('Installing the packages …');
  const status = run('npm', ['ci', '--no-audit', '--no-fund']);
  if (status) process.exit(status);
}

const [name, ...rest] = process.argv.slice(2);
const node = ['--expose-gc', '--import', 'tsx', join('tools/commands', `${name}.ts`), ...rest];
process.exit(run(process.execPath, node));
