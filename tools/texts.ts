/*
 * Writes `labels` out as one JSON file of keys and texts per language except English, all files at
 * once.
 */
import { createHash } from 'node:crypto';
import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import '../src/start/texts';
import { LANGUAGES, type Language, labels } from '../src/store/labels/define';

const FOLDER = '_expo/static/texts';

/** Gives a build a file for each language but English, and answers with their addresses. */
export async function writeTexts(folder: string): Promise<Partial<Record<Language, string>>> {
  await mkdir(join(folder, FOLDER), { recursive: true });
  const others = Object.values(LANGUAGES).filter((language) => language !== 'en');
  const addresses = others.map(async (language) => {
    // A label that lacks this language gives `undefined`, which JSON drops, so its key is absent
    // from the file.
    const texts = JSON.stringify(
      Object.fromEntries([...labels].map(([key, label]) => [key, label[language]])),
    );
    // Changed texts get a new name, so a copy cached under the old one cannot stand in for them.
    const hash = createHash('md5').update(texts).digest('hex');
    const name = `${FOLDER}/${language}-${hash}.json`;
    await writeFile(join(folder, name), texts);
    return [language, `/${name}`];
  });
  return Object.fromEntries(await Promise.all(addresses));
}
