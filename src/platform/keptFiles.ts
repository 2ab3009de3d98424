import { openShelf } from '../host/storage/shelf';
import { inlineFile, type LocalFile, localFile } from './localFile';

/** What is known of a file without reading it. */
interface KeptFile {
  /** The name under which its owner finds it again; it may come from outside. */
  readonly key: string;
  readonly name: string;
  readonly type: string;
}

interface Entry extends KeptFile {
  /** The place of its content. */
  readonly at: number;
}

const names = openShelf('keptFileNames');
const contents = openShelf('keptFiles');

const EVERYTHING = [0, Number.MAX_SAFE_INTEGER] as const;

let latest = 0;
/** Places grow with time, also when the clock stands still or is set back for a moment. */
const newPlace = (): number => {
  latest = Math.max(latest + 1, Date.now() * 1000);
  return latest;
};

const entriesOf = async (folder: string): Promise<Entry[]> =>
  (await names.read(folder, ...EVERYTHING)).map((text) => JSON.parse(text));

async function drop(folder: string, entries: readonly Entry[]): Promise<void> {
  for (const { at } of entries) {
    await names.remove(folder, at, at + 1);
    await contents.remove(folder, at, at + 1);
  }
}

/**
 * Files that outlive a reload and a restart. They lie in the application's own database: no name, from
 * wherever it comes, chooses a path on the phone.
 */
export const keptFiles = {
  /** Keeps a file in place of what was there under the same key. */
  async keep(folder: string, key: string, file: LocalFile): Promise<void> {
    const content = await inlineFile(file);
    const before = (await entriesOf(folder)).filter((entry) => entry.key === key);
    const entry: Entry = { key, name: file.name, type: file.type, at: newPlace() };
    // The name comes last: what is found by it is whole.
    await contents.write([[folder, entry.at, content]]);
    await names.write([[folder, entry.at, JSON.stringify(entry)]]);
    await drop(folder, before);
  },

  /** Nothing when there is no such file. */
  async read(folder: string, key: string): Promise<LocalFile | undefined> {
    const entry = (await entriesOf(folder)).findLast((one) => one.key === key);
    if (!entry) return undefined;
    const [content] = await contents.read(folder, entry.at, entry.at + 1);
    return content === undefined ? undefined : localFile(content, entry.name, entry.type);
  },

  /** The files of a folder, in the order in which they were kept. */
  list: (folder: string): Promise<readonly KeptFile[]> => entriesOf(folder),

  async remove(folder: string, key: string): Promise<void> {
    await drop(
      folder,
      (await entriesOf(folder)).filter((entry) => entry.key === key),
    );
  },

  /** Removes a whole folder. */
  async empty(folder: string): Promise<void> {
    await names.remove(folder);
    await contents.remove(folder);
  },
};
