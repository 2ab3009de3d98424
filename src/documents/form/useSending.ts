import { useRef } from 'react';
import { listen } from '../../base/bus';
import { WS } from '../../base/services';
import { within } from '../../host/within';
import { type Answer, untilOnline } from '../../net';
import { Realm, type Row } from '../../store';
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
    Object.entries(values).every(
      ([key, value]) => textOf(row[key as keyof Stored]) === textOf(value),
    );
  const row = rows.find((one) => (idx ? one.idx === idx : isNew(one)));
  const added = row?.files.filter((name) => !tried.files.includes(name));
  if (!row || added?.length !== tried.pages) return fields;
  const pull = Array.isArray(fields.pull) ? fields.pull : [];
  // A new record's form leaves out what was emptied since then.
  const emptied = Object.fromEntries(Object.keys(values).map((key) => [key, '']));
  return { ...emptied, ...fields, idx: row.idx, pull: [...pull, ...added] };
}

/** So long the lists may take, in ms. */
const PATIENCE = 10_000;

/** Has the lists of the servers come anew, as far as there is a connection. */
async function renewLists(): Promise<void> {
  await untilOnline();
  const news = new Promise<void>((resolve) => {
    const end = () => {
      stop();
      resolve();
    };
    const stop = listen({ STATIC_DATA_FETCHED: end });
    if (!WS.sendJson('fetchData')) end();
  });
  await within(PATIENCE, news);
}

/** Sends what a form holds, also once more when the servers' answer got lost. */
export function useSending(document: boolean, files: readonly string[]) {
  const tried = useRef<Tried>(undefined);
  return async (
    fields: Sent,
    added: Changes['files'],
    thumbnails: Thumbnails,
  ): Promise<Answer<Row<'Documents'> | Row<'Bills'>>> => {
    const rows = (): Stored[] =>
      document ? Realm.objects('Documents').toJSON() : Realm.objects('Bills').toJSON();
    const records = tried.current?.records ?? rows().map(({ idx }) => idx);
    const user = currentUser()?.idx;
    if (tried.current) await renewLists();
    // The user may have left meanwhile.
    if (currentUser()?.idx !== user) return { ok: false, text: '' };
    const sent = tried.current ? fieldsAfter(tried.current, fields, rows()) : fields;
    const answer = document
      ? await Documents.instance.uploadDocument(sent, added, thumbnails)
      : await Documents.instance.uploadBill(sent, added);
    if (!answer.ok && !answer.isRefused) {
      tried.current = { fields: sent, pages: added.length, records, files };
    }
    return answer;
  };
}
