import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const FOLDER = join(import.meta.dirname, 'pictures');

/** The demonstration's own pictures by their file names; `draw.ts` beside them makes them. */
export const PICTURES = Object.fromEntries(
  readdirSync(FOLDER)
    .filter((name) => name.endsWith('.png'))
    .map((name) => [name, { type: 'image/png', bytes: readFileSync(join(FOLDER, name)) }]),
);
