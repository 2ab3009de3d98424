/**
 * Plays the flows of one file while they are being written: `npx tsx e2e/try.ts signin`. The
 * application is built anew when it has changed; `--out FOLDER` keeps the build apart from others.
 */
import { parseArgs } from 'node:util';
import { build, isFresh } from '../tools/build';
import { DEVELOPMENT } from '../tools/development';
import type { Flow } from './flow';
import { play } from './play';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { out: { type: 'string', default: '.cache/try' } },
});
if (!isFresh(values.out)) await build('web', values.out, DEVELOPMENT);
for (const name of positionals) {
  const { flows }: { flows: Flow[] } = await import(`./${name}`);
  await play(flows, values.out, (flow, error) =>
    error ? console.error(`✗ ${flow.name}`, error) : console.log(`✓ ${flow.name}`),
  );
}
