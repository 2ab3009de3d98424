import { Directory, File, Paths } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { shareAsync } from 'expo-sharing';
import { platform } from '../../host';
import { addressOf, type LocalFile } from '../../platform';

const ENDINGS: Readonly<Record<string, string>> = {
  'application/pdf': 'pdf',
  'image/jpeg': 'jpg',
  'image/png': 'png',
};
const READ_ONLY = 1; // FLAG_GRANT_READ_URI_PERMISSION

/** Where other applications find what they are to show; the name of a file has no say in it. */
const shown = () => new Directory(Paths.cache, 'shown');

async function copyFor(file: LocalFile): Promise<File> {
  const folder = shown();
  folder.create({ intermediates: true, idempotent: true });
  const copy = new File(folder, `${Date.now()}.${ENDINGS[file.type] ?? 'bin'}`);
  const address = addressOf(file);
  if (address.startsWith('data:')) {
    copy.create();
    copy.write(address.slice(address.indexOf(',') + 1), { encoding: 'base64' });
  } else await new File(address).copy(copy);
  return copy;
}

/** Opens a file with what the phone has for its kind; rejects when there is nothing. */
export async function showFile(file: LocalFile, _title: string): Promise<void> {
  const copy = await copyFor(file);
  const { type } = file;
  if (!platform.isAndroid) return shareAsync(copy.uri, { mimeType: type });
  await startActivityAsync('android.intent.action.VIEW', {
    data: copy.contentUri,
    flags: READ_ONLY,
    type,
  });
}

/** Forgets the copies that other applications were given. */
export function forgetShownFiles(): void {
  if (shown().exists) shown().delete();
}
