import { isRecord, list, maybe, number, record, type TypeOf, text } from '../../base/shapes';
import { ask, deletionOf, elementsForm, type FormFile, fieldsForm, request } from '../../net';

const PATH = '/gl/users/documents';

/** What the servers keep of a record, and what changes in it; "" empties a field. */
export interface Sent {
  readonly idx?: number;
  readonly [field: string]: unknown;
}

const isStored = record({ idx: number });
/** What the servers have now; of a change they need not repeat the id. */
const storedUnder =
  (idx?: number): typeof isStored =>
  (data): data is TypeOf<typeof isStored> =>
    isRecord(data) && isStored(Object.assign(data, idx && { idx }));

/** Sends a document or bill, new or changed, with the files that are new. */
export const save = (kind: 'userDocuments' | 'vehicleBills', fields: Sent, files: FormFile[]) =>
  ask({
    method: fields.idx ? 'PATCH' : 'POST',
    path: `${PATH}/${kind}`,
    body: (fields.idx ? elementsForm : fieldsForm)(fields, { files }),
    context: kind,
    shape: storedUnder(fields.idx),
  });

/** The files of documents, which the servers keep encrypted, as Base64 texts; null for a lost one. */
export const fetchContents = (ids: readonly number[]) =>
  ask({
    path: `${PATH}/decryptDocuments?${ids.map((idx) => `docs=${idx}`).join('&')}`,
    road: 'plain',
    context: 'decryptDocuments',
    shape: list(record({ idx: number, files: list(maybe(text)) })),
  });

export const remove = (idx: number, bill: boolean) =>
  deletionOf(
    request({
      method: 'DELETE',
      path: `${PATH}/userDocuments`,
      body: { idx, bill },
      context: 'deleteUserDocument',
    }),
  );

/** Dismisses a reminder; with a time it comes again then. */
export const acknowledge = (idx: number, type: number, snoozeTs?: number) =>
  ask({
    method: 'PATCH',
    path: `${PATH}/acknowledgeReminder`,
    body: { idx, type, snoozeTs },
    context: 'acknowledgeReminder',
  });
