import { readdirSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { expect, it } from 'vitest';

it('brings the texts of every room', () => {
  const source = readFileSync('src/start/texts.ts', 'utf8');
  const brought = [...source.matchAll(/import '(.+)';/g)].map(([, path]) =>
    join('src/start', path!),
  );
  const all = readdirSync('src', { recursive: true, encoding: 'utf8' })
    .map((path) => join('src', path))
    .filter((path) => /(?<!\.test)\.ts$/.test(path) && !path.includes('store/labels'))
    .filter((path) => readFileSync(path, 'utf8').includes('defineLabels('))
    .map((path) => relative('.', path).replace(/\.ts$/, ''));
  expect(brought.sort()).toEqual(all.sort());
});
