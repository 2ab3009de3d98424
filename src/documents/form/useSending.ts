import { useRef } from 'react';
import { type Answer, renewLists } from '../../net';
import { getLabel, Realm, type Row } from '../../store';
import { currentUser } from '../../store/selected';
import { Documents } from '../Documents';
import type { Sent } from '../records/api';
import type { Stored } from '../records/record';
import type { Thumbnails } from '../records/rules';
import type { Changes } from './rules';

/** A try that had no answer, with what there was before the first one. */
interface Tried {
  fields: Sent;
  /** How many pages went with it. */
  pages: number;
  /** All records of the kind, and the pages of this one. */
  records: readonly number[];
  files: readonly string[];
}

const textOf = (value: unknown): string => String(value ?? '').trim();

/**
 * The fields to be sent after a try. What that has left with the servers all the same is changed, and
 * its pages are replaced, so that nothing is there twice.
 */
function fieldsAfter(tried: Tried, fields: Sent, rows: readonly Stored[]): Sent {
  const { idx, pull: _pull, ...values } = tried.fields;
  const isNew = (row: Stored) =>
    !tried.records.includes(row.idx) &&
    row.files.length === tried.pages &&
    Object.entries(values).every(
      ([key, value]) => textOf(row[key as keyof Stored]) === textOf(value),
    );
  const row = rows.find((one) => (idx ? one.idx === idx : isNew(one)));
  if (!row) return fields;
  const pull = Array.isArray(fields.pull) ? fields.pull : [];
  const others = row.files.filter((name) => !tried.files.includes(name));
  // Another phone may have added pages to a record that was there before.
  const isOwn = !tried.records.includes(row.idx) || others.length === tried.pages;
  const added = isOwn ? others : [];
  // A new record's form leaves out what was emptied since then.
  const emptied = Object.fromEntries(Object.keys(values).map((key) => [key, '']));
  return { ...emptied, ...fields, idx: row.idx, pull: [...pull, ...added] };
}

/** Sends what a form holds, also once more when the servers' answer got lost. */
export function useSending(document: boolean, files: readonly string[]) {
  const tried = useRef<Tried>(undefined);
  const send = async (
    fields: Sent,
    added: Changes['files'],
    thumbnails: Thumbnails,
  ): Promise<Answer<Row<'Documents'> | Row<'Bills'>>> => {
    const rows = (): Stored[] =>
      document ? Realm.objects('Documents').toJSON() : Realm.objects('Bills').toJSON();
    const records = tried.current?.records ?? rows().map(({ idx }) => idx);
    const user = currentUser()?.idx;
    const isKnown = !tried.current || (await renewLists());
    // The user may have left meanwhile.
    if (currentUser()?.idx !== user) return { ok: false, text: '' };
    if (!isKnown) return { ok: false, text: getLabel('UNABLE_TO_CONNECT') };
    const sent = tried.current ? fieldsAfter(tried.current, fields, rows()) : fields;
    const answer = document
      ? await Documents.instance.uploadDocument(sent, added, thumbnails)
      : await Documents.instance.uploadBill(sent, added);
    if (!answer.ok && !answer.isRefused) {
      tried.current = { fields: sent, pages: added.length, records, files };
    }
    return answer;
  };
  return { send, tried };
}
