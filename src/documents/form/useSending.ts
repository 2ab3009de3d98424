import { useRef } from 'react';
import { type Answer, renewLists } from '../../net';
import { inlineFile, type LocalFile } from '../../platform';
import { getLabel, Realm, type Row } from '../../store';
import { currentUser } from '../../store/selected';
import { Documents } from '../Documents';
import type { Sent } from '../records/api';
import type { Stored } from '../records/record';
import type { Thumbnails } from '../records/rules';
import { contentOf, fetchPages } from '../viewer/pages';
import type { Changes } from './rules';

/** A try that had no answer, with what there was before the first one. */
interface Tried {
  fields: Sent;
  /** The pages that went with it, and with those before it. */
  pages: readonly LocalFile[];
  /** All records of the kind, and the pages of this one. */
  records: readonly number[];
  files: readonly string[];
}

const textOf = (value: unknown): string => String(value ?? '').trim();

/**
 * The names of the pages that earlier tries have left with the servers; nothing when that can't be told.
 * Only their content tells them from pages that another phone has added meanwhile.
 */
async function leftBehind(row: Stored, { files, pages }: Tried): Promise<string[] | undefined> {
  if (row.files.every((name) => files.includes(name))) return [];
  const answer = await fetchPages(row);
  if (!answer.ok) return undefined;
  // The phone may have cleared away a file that was taken back from the form.
  const sent = await Promise.all(pages.map((page) => inlineFile(page).catch(() => '')));
  const contents = new Set(sent.filter(Boolean).map(contentOf));
  return row.files.filter(
    (name, i) => !files.includes(name) && contents.has(contentOf(answer.data[i] ?? '')),
  );
}

/**
 * The fields to be sent after a try. What that has left with the servers all the same is changed, and
 * its pages are replaced, so that nothing is there twice. Nothing when that can't be told.
 */
async function fieldsAfter(
  tried: Tried,
  fields: Sent,
  rows: readonly Stored[],
): Promise<Sent | undefined> {
  const { idx, pull: _pull, ...values } = tried.fields;
  const isNew = (row: Stored) =>
    !tried.records.includes(row.idx) &&
    Object.entries(values).every(
      ([key, value]) => textOf(row[key as keyof Stored]) === textOf(value),
    );
  for (const row of rows.filter((one) => (idx ? one.idx === idx : isNew(one)))) {
    const left = await leftBehind(row, tried);
    if (!left) return undefined;
    // The same paper, but another phone has added it.
    if (!idx && left.length < row.files.length) continue;
    const pull = Array.isArray(fields.pull) ? fields.pull : [];
    // A new record's form leaves out what was emptied since then.
    const emptied = Object.fromEntries(Object.keys(values).map((key) => [key, '']));
    return { ...emptied, ...fields, idx: row.idx, pull: [...pull, ...left] };
  }
  return fields;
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
    const sent = tried.current
      ? (await renewLists()) && (await fieldsAfter(tried.current, fields, rows()))
      : fields;
    // The user may have left meanwhile.
    if (currentUser()?.idx !== user) return { ok: false, text: '' };
    if (!sent) return { ok: false, text: getLabel('UNABLE_TO_CONNECT') };
    const answer = document
      ? await Documents.instance.uploadDocument(sent, added, thumbnails)
      : await Documents.instance.uploadBill(sent, added);
    if (!answer.ok && !answer.isRefused) {
      const pages = [...(tried.current?.pages ?? []), ...added];
      tried.current = { fields: sent, pages, records, files };
    }
    return answer;
  };
  return { send, tried };
}
