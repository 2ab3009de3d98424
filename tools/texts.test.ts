/*
 * Compares `AT_ONCE` with the source of `start/App`, so that neither can change without the other.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { expect, it } from 'vitest';

const { AT_ONCE } = createRequire(import.meta.url)('./texts-transformer.cjs');

it('leaves all languages to what the first script says', () => {
  const app = readFileSync('src/start/App.tsx', 'utf8');
  // Only imports without bindings match: `'../texts/common'` becomes `src/texts/common.ts`.
  const brought = [...app.matchAll(/^import '(\..+)';/gm)].map(([, name]) =>
    join('src/start', `${name}.ts`),
  );
  expect(brought.sort()).toEqual([...AT_ONCE].sort());
});
