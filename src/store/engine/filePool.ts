/** Where the browser's SQLite keeps its files. */
const FOLDER = 'expo-sqlite';
/** Each of our databases takes a file and one for its journal; the rest is room to spare. */
const SIZE = 6;

/** How long a page that was left may still write, and when to look again, in ms. */
const PATIENCE = 15_000;
const PAUSE = 100;

/** All files are in use or none is, so one tells. */
async function isInUse(file: FileSystemFileHandle): Promise<boolean> {
  try {
    const attempt = await file.createWritable();
    await attempt.abort();
    return false;
  } catch (error) {
    return (error as Error).name === 'NoModificationAllowedError';
  }
}

/**
 * Gets the files ready for the browser's SQLite, which takes them all when it starts, and fails for
 * good when a page that was just left has not finished with them. It also makes them only when there
 * are none: a very first start that was cut short would leave too few for ever.
 */
export async function prepareFiles(): Promise<void> {
  const root = await navigator.storage.getDirectory();
  const folder = await root.getDirectoryHandle(FOLDER).catch(() => undefined);
  if (!folder) return;
  const files: FileSystemFileHandle[] = [];
  for await (const file of folder.values()) files.push(file as FileSystemFileHandle);
  const [first] = files;
  if (!first) return;
  const end = Date.now() + PATIENCE;
  while (Date.now() < end && (await isInUse(first))) {
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
  }
  for (let count = files.length; count < SIZE; count++) {
    await folder.getFileHandle(crypto.randomUUID(), { create: true });
  }
}
