/**
 * Plays the flows of one file while they are being written: `npx tsx e2e/try.ts signin`; with
 * `--only WORDS` those whose name holds the words. The application is built anew when it has
 * changed; `--out FOLDER` keeps the build apart from others.
 */
import { parseArgs } from 'node:util';
import { build, isFresh } from '../tools/build';
import { DEVELOPMENT } from '../tools/development';
import type { Flow } from './flow';
import { play } from './play';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    out: { type: 'string', default: '.cache/try' },
    only: { type: 'string', default: '' },
  },
});
if (!isFresh(values.out)) await build('web', values.out, DEVELOPMENT);
for (const name of positionals) {
  const { flows }: { flows: Flow[] } = await import(`./${name}`);
  const wanted = flows.filter((flow) => flow.name.includes(values.only));
  await play(wanted, values.out, (flow, error) =>
    error ? console.error(`✗ ${flow.name}`, error) : console.log(`✓ ${flow.name}`),
  );
}
