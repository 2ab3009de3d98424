import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';

const LABELS = /import '(\..+)';/g;

/** The files that one brings, and those that they bring. */
function broughtBy(path: string): string[] {
  const source = readFileSync(path, 'utf8');
  const own = [...source.matchAll(LABELS)]
    .map(([, name]) => join(path, '..', `${name}.ts`))
    .filter(existsSync);
  return [...own, ...own.flatMap(broughtBy)];
}

it('brings the texts of every room', () => {
  const brought = new Set(broughtBy('src/start/texts.ts'));
  const all = readdirSync('src', { recursive: true, encoding: 'utf8' })
    .map((path) => join('src', path))
    .filter((path) => /(?<!\.test)\.ts$/.test(path) && !path.includes('store/labels'))
    .filter((path) => readFileSync(path, 'utf8').includes('defineLabels('));
  expect(all.filter((path) => !brought.has(path))).toEqual([]);
});
