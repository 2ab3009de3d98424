import type { ServerRecord } from '../../base/bus';
import { isRecord } from '../../base/shapes';

/**
 * Pictures of a document's files, in the order of the files: null where none has been made yet, and
 * empty for a page that can't be drawn.
 */
export type Thumbnails = readonly (string | null)[];

interface Pages {
  readonly files: readonly string[];
  readonly thumbnails: Thumbnails;
}

/** Each page keeps its picture, by the name of its file. */
export const thumbnailsFor = (files: readonly string[], ...known: readonly Pages[]): Thumbnails =>
  files.map((file) => {
    for (const { files: names, thumbnails } of known) {
      const thumbnail = thumbnails[names.indexOf(file)];
      if (thumbnail !== undefined && thumbnail !== null) return thumbnail;
    }
    return null;
  });

/**
 * The pictures of a document's files after a change, wherever the servers have put the new ones: what
 * was there before keeps its own by name, and the new pictures go, in their order, to the other names.
 * Should those be more, another phone has changed the document, too, and nobody knows which is which.
 */
export function thumbnailsAfter(
  files: readonly string[],
  before: Pages,
  { pull, added }: { pull: readonly string[]; added: Thumbnails },
): Thumbnails {
  // A new file may bear the name of the one that it replaces.
  const kept = before.files.filter((name) => !pull.includes(name));
  const others = files.filter((name) => !kept.includes(name));
  return thumbnailsFor(
    files,
    { files: kept, thumbnails: thumbnailsFor(kept, before) },
    { files: others, thumbnails: others.length === added.length ? added : [] },
  );
}

export const lacksThumbnails = ({ files, thumbnails }: Pages): boolean =>
  files.some((_, i) => (thumbnails[i] ?? null) === null);

/** The names of a record's files; whatever else is there is none. */
export const filesOf = ({ files }: ServerRecord): string[] =>
  Array.isArray(files) ? files.filter((file) => typeof file === 'string') : [];

/** What the server reminds of, unless the user has answered. */
export function openReminder(record: ServerRecord) {
  // One odd record does not stop the others.
  const { idx, type, reminder } = isRecord(record) ? record : {};
  if (!isRecord(reminder) || !Object.keys(reminder).length || reminder.userAck === true) {
    return undefined;
  }
  return { ...reminder, idx: Number(idx), type: Number(type) };
}

/** What a server leaves out has been emptied elsewhere. */
const whole =
  (fields: readonly string[]) =>
  (record: ServerRecord): ServerRecord => ({
    ...Object.fromEntries(fields.map((field) => [field, null])),
    ...record,
    files: filesOf(record),
    reminder: isRecord(record.reminder) ? record.reminder : {},
  });

const DOCUMENT_OPTIONS = ['vid', 'expDt'];
const BILL_OPTIONS = ['shopName', 'shopContact', 'warrDt', 'durReminder', 'dstReminder'];

export const wholeDocument = whole(DOCUMENT_OPTIONS);
export const wholeBill = whole(BILL_OPTIONS);

/** The fields that a change has emptied, whatever the reply still says of them. */
export const emptiedBy = (sent: ServerRecord): ServerRecord =>
  Object.fromEntries(
    [...DOCUMENT_OPTIONS, ...BILL_OPTIONS]
      .filter((field) => field in sent && !sent[field])
      .map((field) => [field, null]),
  );
