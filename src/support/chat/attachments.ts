import { keptFiles, type LocalFile } from '../../platform';
import type { Waiting } from './outbox';

/** What goes with a message: a contact, or a file of the phone. */
export interface Attachment {
  /** "contact", or the type of the file. */
  type: string;
  /** The name of the file; the JSON text of the contact. */
  nm: string;
  /** The length of a voice note in ms. */
  dur?: number;
  file?: LocalFile;
}

type Name = Pick<Waiting, 'idx' | 'appTs'>;

const FOLDER = 'dealerChat';
const keyOf = ({ idx, appTs }: Name) => `${idx} ${appTs}`;

/** The files of the messages that wait to be sent; they are there after a restart, too. */
export const waitingFiles = {
  keep: (message: Name, file: LocalFile) => keptFiles.keep(FOLDER, keyOf(message), file),
  read: (message: Name) => keptFiles.read(FOLDER, keyOf(message)),
  remove: (message: Name) => keptFiles.remove(FOLDER, keyOf(message)),
  forget: () => keptFiles.empty(FOLDER),
  /** Removes what a restart has left behind. */
  async keepOnly(messages: readonly Name[]): Promise<void> {
    const wanted = new Set(messages.map(keyOf));
    for (const { key } of await keptFiles.list(FOLDER)) {
      if (!wanted.has(key)) await keptFiles.remove(FOLDER, key);
    }
  },
};
