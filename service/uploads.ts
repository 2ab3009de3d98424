import { randomUUID } from 'node:crypto';
import { PAPERS } from './data/papers';
import { PICTURES } from './data/pictures';
import { refuse } from './kit/refusal';

export interface Upload {
  type: string;
  bytes: Buffer;
}

/** What is kept is served again from the same host that pages come from, so nothing that can act. */
const ENDINGS: Record<string, string> = {
  'image/png': 'png',
  'image/jpeg': 'jpg',
  'image/webp': 'webp',
  'application/pdf': 'pdf',
  'audio/mpeg': 'mp3',
  'audio/mp4': 'm4a',
  'audio/webm': 'webm',
  'audio/ogg': 'ogg',
};
export const LARGEST = 15_000_000;
const ROOM = 300_000_000;

/** The files that users sent, under names of the service's own making, and the demonstration's. */
export class Uploads {
  readonly #files = new Map<string, Upload>(Object.entries({ ...PAPERS, ...PICTURES }));
  #size = 0;

  /** Keeps a file and gives the name under which it is served. */
  keep(upload: Upload): string {
    const ending = ENDINGS[upload.type] ?? refuse('Files of this kind are not accepted.', 415);
    if (!upload.bytes.length) refuse('The file is empty.');
    if (upload.bytes.length > LARGEST) refuse('The file is too large.', 413);
    if (this.#size + upload.bytes.length > ROOM) refuse('There is no room for more files.', 507);
    const name = `${randomUUID()}.${ending}`;
    this.#files.set(name, upload);
    this.#size += upload.bytes.length;
    return name;
  }

  find(name: string): Upload | undefined {
    return this.#files.get(name);
  }

  remove(name: string) {
    this.#size -= this.#files.get(name)?.bytes.length ?? 0;
    this.#files.delete(name);
  }
}
