/**
 * Plays stories on a phone without a screen: `npx tsx e2e/phones/index.ts android FOLDER`, where the
 * folder has the application as it was built for that phone. Words after it pick stories by name. It
 * fails when anything was reported; with `WORDS=1` it also shows what the application only mentions.
 */
import '../../tools/midday';
import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { startService } from '../../service';
import { newDisk } from './disk';
import { mapStories } from './mapStories';
import type { Platform } from './modules';
import { scriptsIn } from './Phone';
import { payments } from './payments';
import { stories } from './stories';

const [platform, folder, ...words] = process.argv.slice(2) as [Platform, string];
const wanted = words.join(' ');

const COMPILERS: Partial<Record<NodeJS.Platform, string>> = {
  linux: 'linux64-bin/hermesc',
  darwin: 'osx-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

/** The engine of real phones knows less of the language than the one that plays here. */
async function compile(): Promise<void> {
  const compiler = `node_modules/hermes-compiler/hermesc/${COMPILERS[process.platform]}`;
  const output = ['-out', `${folder}/scripts.hbc`];
  const scripts = scriptsIn({ folder, platform });
  await promisify(execFile)(compiler, ['-O0', '-w', '-emit-binary', ...output, scripts]);
}

let faults: string[] = [];
for (const event of ['unhandledRejection', 'uncaughtException'])
  process.on(event, (error) => faults.push(String(error?.stack ?? error)));

let hasFailed = false;
async function check(name: string, work: () => Promise<void>): Promise<void> {
  faults = [];
  await work().catch((error) => faults.push(error.stack));
  hasFailed ||= faults.length > 0;
  console.log(`${faults.length ? '✗' : '✓'} ${platform}: ${name}`);
  for (const fault of new Set(faults)) console.error(fault);
}

await check('its engine reads the scripts', compile);
for (const [name, play] of Object.entries({ ...stories, ...mapStories, ...payments })) {
  if (!name.includes(wanted)) continue;
  await check(name, async () => {
    const service = await startService({ ports: 0, quiet: true });
    await play({ platform, folder, service, disk: await newDisk(), faults });
    await service.stop();
  });
}
process.exit(hasFailed ? 1 : 0);
