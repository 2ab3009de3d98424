import { EVENT_TYPES, type ServerRecord } from '../base/bus';
import { Manager } from '../base/Manager';
import { CL, EE } from '../base/services';
import type { Answer, FormFile } from '../net';
import { processFilesForImages } from '../platform';
import { getLabel, Realm, type Row, syncRows } from '../store';
import { BILL_TYPE_IDS } from '../store/constants';
import { currentUser } from '../store/selected';
import * as api from './records/api';
import {
  emptiedBy,
  filesOf,
  lacksThumbnails,
  openReminder,
  type Thumbnails,
  thumbnailsAfter,
  thumbnailsFor,
  wholeBill,
  wholeDocument,
} from './records/rules';

const NO_PAGES = { files: [], thumbnails: [] };

type Files = readonly (FormFile | null | undefined)[];

const isFile = (file: FormFile | null | undefined): file is FormFile => !!file;

function raiseReminders(records: readonly ServerRecord[]): void {
  for (const record of records) {
    const reminder = openReminder(record);
    if (reminder) EE.emitEvent(EVENT_TYPES.SHOW_DOC_REMINDER, reminder);
  }
}

/** A page that can't be drawn does not cost the others their pictures. */
async function draw(content: string | null | undefined): Promise<string> {
  if (!content) return '';
  try {
    return (await processFilesForImages([content]))[0] ?? '';
  } catch (error) {
    CL.logException('A page of a document', error);
    return '';
  }
}

/** Sends a record. Files take their time: what is answered after its user has left is for nobody. */
async function send(...record: Parameters<typeof api.save>): ReturnType<typeof api.save> {
  const user = currentUser()?.idx;
  const answer = await api.save(...record);
  return currentUser()?.idx === user ? answer : { ok: false, text: '' };
}

/** What the servers have stored is no row yet when it does not fit. */
const stored = <Stored>(row: Stored | undefined): Answer<Stored> =>
  row ? { ok: true, data: row } : { ok: false, text: getLabel('SOMETHING_WRONG') };

/** The user's papers and bills. */
export class Documents extends Manager<Documents>() {
  /** A snoozed reminder comes again after so many days. */
  static readonly NEXT_REMINDER_DAYS = 3;

  /** The files whose pictures are being made, by document. */
  private readonly underWay = new Map<number, string>();
  /** Another one after each change of a document; it ends when no change is under way any more. */
  private changes: Promise<unknown> = Promise.resolve();

  /** Takes the lists of the servers; one that is absent says nothing. */
  onStaticData(documents?: readonly ServerRecord[], bills?: readonly ServerRecord[]): void {
    if (documents) {
      raiseReminders(documents);
      const rows = syncRows('Documents', documents, {
        context: 'documents',
        prune: true,
        map: (record) => {
          const before = Realm.objectForPrimaryKey('Documents', Number(record.idx));
          const thumbnails = thumbnailsFor(filesOf(record), ...(before ? [before] : []));
          return { ...wholeDocument(record), thumbnails };
        },
      });
      this.populateDocumentThumbnails(rows.filter(lacksThumbnails).map(({ idx }) => idx));
      EE.emitEvent(EVENT_TYPES.DOCUMENTS_UPDATED);
    }
    if (bills) {
      raiseReminders(bills);
      syncRows('Bills', bills, { context: 'bills', prune: true, map: wholeBill });
    }
  }

  /** Stores a document with its new files; `thumbnails` has the picture of each in the same place. */
  uploadDocument(
    record: api.Sent,
    files: Files = [],
    thumbnails: Thumbnails = [],
  ): Promise<Answer<Row<'Documents'>>> {
    const upload = this.changeDocument(record, files, thumbnails);
    this.changes = Promise.allSettled([this.changes, upload]).then(() => {});
    return upload;
  }

  private async changeDocument(
    { files: _files, thumbnails: _thumbnails, ...fields }: api.Sent,
    files: Files,
    thumbnails: Thumbnails,
  ): Promise<Answer<Row<'Documents'>>> {
    // The lists may come before the answer, with the new names in them.
    const known = Realm.objectForPrimaryKey('Documents', fields.idx)?.toJSON();
    const pull = Array.isArray(fields.pull) ? fields.pull : [];
    const added = files.flatMap((file, i) => (file ? (thumbnails[i] ?? null) : []));
    const answer = await send('userDocuments', fields, files.filter(isFile));
    if (!answer.ok) return answer;
    const before = Realm.objectForPrimaryKey('Documents', answer.data.idx)?.toJSON();
    const record = wholeDocument({ ...before, ...answer.data, ...emptiedBy(fields) });
    const pictures = thumbnailsAfter(filesOf(record), known ?? NO_PAGES, { pull, added });
    const [row] = syncRows('Documents', [{ ...record, thumbnails: pictures }], {
      context: 'uploadDocument',
    });
    if (row && lacksThumbnails(row)) this.populateDocumentThumbnails([row.idx]);
    return stored(row);
  }

  async uploadBill(
    { files: _files, ...fields }: api.Sent,
    files: Files = [],
  ): Promise<Answer<Row<'Bills'>>> {
    const answer = await send('vehicleBills', fields, files.filter(isFile));
    if (!answer.ok) return answer;
    const before = Realm.objectForPrimaryKey('Bills', answer.data.idx)?.toJSON();
    const record = wholeBill({ ...before, ...answer.data, ...emptiedBy(fields) });
    const [row] = syncRows('Bills', [record], { context: 'uploadBill' });
    return stored(row);
  }

  readonly getDecryptedDocuments = api.fetchContents;

  /** Makes pictures of all pages of these documents. After a failure the next delivery tries again. */
  async populateDocumentThumbnails(ids: readonly number[]): Promise<void> {
    // Contents come without names, so they are asked for while the names stand.
    let changes: unknown;
    while (changes !== this.changes) {
      changes = this.changes;
      await changes;
    }
    const asked = new Map<number, readonly string[]>();
    for (const idx of ids) {
      const files = [...(Realm.objectForPrimaryKey('Documents', idx)?.files ?? [])];
      if (files.length && this.underWay.get(idx) !== files.join('/')) asked.set(idx, files);
    }
    if (!asked.size) return;
    for (const [idx, files] of asked) this.underWay.set(idx, files.join('/'));
    const answer = await api.fetchContents([...asked.keys()]);
    const drawn = new Map<number, string[]>();
    for (const { idx, files } of answer.ok ? answer.data : []) {
      // Another number of pages: the document has changed meanwhile, and is about to be delivered anew.
      if (files.length !== asked.get(idx)?.length) continue;
      const pictures: string[] = [];
      for (const content of files) pictures.push(await draw(content));
      drawn.set(idx, pictures);
    }
    for (const [idx, files] of asked) {
      if (this.underWay.get(idx) === files.join('/')) this.underWay.delete(idx);
      // The document has got other files since, and its pictures are being made anew.
      else drawn.delete(idx);
    }
    if (changes !== this.changes) return this.populateDocumentThumbnails([...asked.keys()]);
    if (!drawn.size) return;
    Realm.write(() => {
      for (const [idx, thumbnails] of drawn) {
        const row = Realm.objectForPrimaryKey('Documents', idx);
        const pages = { files: asked.get(idx) ?? [], thumbnails };
        if (row) row.thumbnails = [...thumbnailsFor(row.files, pages, row)];
      }
    });
    EE.emitEvent(EVENT_TYPES.DOCUMENTS_POPULATED);
  }

  async deleteUserDocument(idx: number, bill = false): Promise<Answer> {
    const answer = await api.remove(idx, bill);
    const row = answer.ok && Realm.objectForPrimaryKey(bill ? 'Bills' : 'Documents', idx);
    if (row) Realm.write(() => Realm.delete(row));
    return answer;
  }

  /** Dismisses a reminder, or puts it off until a time. */
  async acknowledgeReminder(
    { idx, type }: { idx: number; type: number },
    snoozeTs?: number,
  ): Promise<Answer> {
    const answer = await api.acknowledge(idx, type, snoozeTs);
    const table = BILL_TYPE_IDS.has(type) ? 'Bills' : 'Documents';
    const row = answer.ok && Realm.objectForPrimaryKey(table, idx);
    if (row) {
      Realm.write(() => {
        row.reminder = { ...row.reminder, userAck: true };
      });
    }
    return answer;
  }
}
