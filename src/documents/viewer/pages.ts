import type { Answer } from '../../net';
import {
  base64File,
  getMimeTypeFromBase64,
  keptFiles,
  type LocalFile,
  localFile,
} from '../../platform';
import { getLabel, Realm } from '../../store';
import { BASE64_HEADERS } from '../../store/constants';
import { Documents } from '../Documents';
import { billAddress } from '../records/pictures';
import { isDocument, isPicture, type Stored, storedRecord } from '../records/record';

const FOLDER = 'papers';

const keyOf = (record: Stored, name: string): string =>
  `${isDocument(record) ? 'document' : 'bill'} ${record.idx} ${name}`;

/** The Base64 text in an address that holds a file. */
export const contentOf = (address: string): string => address.slice(address.indexOf(',') + 1);

/** A page by its content, whatever its name says; browsers open PDFs under this type alone. */
async function fileOf(name: string, address: string): Promise<LocalFile> {
  const content = contentOf(address);
  const isPdf = content.startsWith(BASE64_HEADERS.PDF);
  const type = isPdf ? 'application/pdf' : getMimeTypeFromBase64(content) || 'image/jpeg';
  return localFile(`data:${type};base64,${content}`, name, type);
}

/** All pages of a record from the servers, as addresses that hold them; empty for a lost one. */
export async function fetchPages(record: Stored): Promise<Answer<string[]>> {
  if (isDocument(record)) {
    const answer = await Documents.instance.getDecryptedDocuments([record.idx]);
    if (!answer.ok) return answer;
    const files = answer.data[0]?.files ?? [];
    // The document has changed meanwhile, and is about to be delivered anew.
    if (files.length !== record.files.length) {
      return { ok: false, text: getLabel('SOMETHING_WRONG') };
    }
    return { ok: true, data: files.map((file) => (file ? `,${file}` : '')) };
  }
  try {
    const pages: string[] = [];
    for (const name of record.files) {
      const address = billAddress(name);
      if (!address) return { ok: false, text: getLabel('SOMETHING_WRONG') };
      pages.push(await base64File(address));
    }
    return { ok: true, data: pages };
  } catch {
    return { ok: false, text: getLabel('UNABLE_TO_CONNECT') };
  }
}

/** Drops the copies of pages that no paper has any more. */
async function tidy(): Promise<void> {
  const papers: Stored[] = [
    ...Realm.objects('Documents').map((row) => row.toJSON()),
    ...Realm.objects('Bills').map((row) => row.toJSON()),
  ];
  const wanted = new Set(papers.flatMap((paper) => paper.files.map((name) => keyOf(paper, name))));
  for (const { key } of await keptFiles.list(FOLDER)) {
    if (!wanted.has(key)) await keptFiles.remove(FOLDER, key);
  }
}

/**
 * A page of a document or bill: from the phone, else from the servers, which then also leave a copy.
 * The thumbnail of a page that is a picture is the page itself.
 */
export async function pageOf(record: Stored, place: number): Promise<Answer<LocalFile>> {
  const name = record.files[place] ?? '';
  const thumbnail = isDocument(record) ? record.thumbnails[place] : undefined;
  if (thumbnail && isPicture(name)) return { ok: true, data: await fileOf(name, thumbnail) };
  const kept = await keptFiles.read(FOLDER, keyOf(record, name));
  if (kept) return { ok: true, data: kept };
  const answer = await fetchPages(record);
  if (!answer.ok) {
    return thumbnail ? { ok: true, data: await fileOf(name, thumbnail) } : answer;
  }
  await tidy();
  let wanted: LocalFile | undefined;
  for (const [i, address] of answer.data.entries()) {
    if (!address) continue;
    const file = await fileOf(record.files[i] ?? '', address);
    if (i === place) wanted = file;
    // It may have been changed or deleted meanwhile, or its user has left.
    if (storedRecord(record.idx, isDocument(record))?.files.join('/') === record.files.join('/')) {
      await keptFiles.keep(FOLDER, keyOf(record, file.name), file);
    }
  }
  return wanted ? { ok: true, data: wanted } : { ok: false, text: getLabel('SOMETHING_WRONG') };
}

/** Drops the copies of pages that were replaced, as the new ones may bear the same names. */
export async function forgetReplaced(record: Stored, names: readonly string[]): Promise<void> {
  for (const name of names) await keptFiles.remove(FOLDER, keyOf(record, name));
}

export const forgetPages = (): Promise<void> => keptFiles.empty(FOLDER);
