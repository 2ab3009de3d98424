import { readdirSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

/** What gets much smaller; pictures and fonts for the web are compressed in themselves. */
const WORTHWHILE = ['.html', '.js', '.json', '.svg', '.ttf', '.wasm'];

/** The forms in which a file is kept beside itself, the smallest first, by the name that browsers use. */
export const FORMS = { br: '.br', gzip: '.gz' } as const;

const pack = {
  br: (bytes: Buffer) =>
    promisify(brotliCompress)(bytes, {
      params: {
        [constants.BROTLI_PARAM_QUALITY]: 9,
        [constants.BROTLI_PARAM_SIZE_HINT]: bytes.length,
      },
    }),
  gzip: promisify<Buffer, Buffer>(gzip),
};

/** Puts compressed forms beside the files of a build, so that nobody has to do it while serving. */
export async function compress(folder: string): Promise<void> {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((name) =>
    WORTHWHILE.includes(extname(name)),
  );
  await Promise.all(
    files.map(async (name) => {
      const file = join(folder, name);
      const bytes = await readFile(file);
      for (const form of ['br', 'gzip'] as const) {
        await writeFile(file + FORMS[form], await pack[form](bytes));
      }
    }),
  );
}
