import { within } from '../host/within';
import { BASE64_HEADERS, BASE64_IMAGE_PREFIX } from '../store/constants';
import { firstPageOfPdf } from './firstPageOfPdf';

/** The kinds of files that users hand in; the servers know a PDF by this type. */
const KINDS = [
  { header: BASE64_HEADERS.PDF, extension: '.pdf', mimeType: 'document/pdf' },
  { header: BASE64_HEADERS.JPG, extension: '.jpg', mimeType: 'image/jpeg' },
  { header: BASE64_HEADERS.PNG, extension: '.png', mimeType: 'image/png' },
] as const;

/** What comes from outside may be no text. */
const kindOf = (base64: unknown) =>
  KINDS.find(({ header }) => typeof base64 === 'string' && base64.startsWith(header));

export const getFileExtensionFromBase64 = (base64: unknown) => kindOf(base64)?.extension ?? '';
export const getMimeTypeFromBase64 = (base64: unknown) => kindOf(base64)?.mimeType ?? '';

/** The address of a picture of each file, in their order; of a PDF, a picture of its first page. */
export async function processFilesForImages(files: readonly string[]): Promise<string[]> {
  const addresses: string[] = [];
  // One after the other, as a page takes a lot of memory while it is drawn.
  for (const file of files) {
    const isPdf = file.startsWith(BASE64_HEADERS.PDF);
    addresses.push(BASE64_IMAGE_PREFIX + (isPdf ? await firstPageOfPdf(file) : file));
  }
  return addresses;
}

/** The content itself as an address that needs no network. */
export const inlineAddress = (content: Blob): Promise<string> =>
  new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(content);
  });

/** How long a file may take, in ms. */
const PATIENCE = 120_000;

/** The same for a file that lies at an address. */
export async function base64File(address: string): Promise<string> {
  const signal = AbortSignal.timeout(PATIENCE);
  const reply = await fetch(address, { signal });
  if (!reply.ok) throw new Error(`The file was not sent: ${reply.status}`);
  // An iPhone waits for ever for the rest of one that has broken off; Android takes what came by then for all.
  const content = await within(PATIENCE, reply.blob());
  if (!content || signal.aborted) throw new Error('The file has broken off');
  return inlineAddress(content);
}
