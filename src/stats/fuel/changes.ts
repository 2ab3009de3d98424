/**
 * What the user does to the fuel log is done on the phone at once and waits in the queue until the
 * server has answered. Each fill-up has one request at a time: what is changed while that is on its
 * way is sent after the answer to it.
 */
import { EVENT_TYPES, type ServerRecord } from '../../base/bus';
import { EE } from '../../base/services';
import { showToast } from '../../host';
import { failureText, isDecided, type Outcome } from '../../net';
import { getLabel, Realm, type Row, syncRows, type Values } from '../../store';
import { currentUser } from '../../store/selected';
import { Common } from '../../users';
import * as api from './api';
import { type FuelEntry, type FuelForm, formatData, SENT, validateData } from './entries';
import { showCalculatedMlgModal } from './mileage';
import { placeOfFill } from './place';

const context = 'fuel log';
const { ADD_PATH, EDIT_PATH, DELETE_PATH } = api;
const PATHS = [ADD_PATH, EDIT_PATH, DELETE_PATH];

type Fill = Values<'FuelLogs'>;
/** A fill-up that has its number: the server's, or one below 0 until the server gives one. */
type Numbered = FuelEntry & { idx: number };

const fillWith = (idx: number | undefined) => Realm.objectForPrimaryKey('FuelLogs', idx);
const requestWith = (id: number | null | undefined) => Realm.objectForPrimaryKey('OfflineData', id);
const read = (text: string | null | undefined) => JSON.parse(text || 'null');
const dataOf = ({ data }: Row<'OfflineData'>): Numbered => read(data);

/** Tells everybody that the log has changed. */
const tell = () => EE.emitEvent(EVENT_TYPES.FUEL_LOGS_EDITED);

/** Keeps what the server says, except of fill-ups about which it has still to be told something. */
function storeFuelLogs(
  records: readonly ServerRecord[],
  prune?: readonly [condition: string],
): Row<'FuelLogs'>[] {
  const waiting = new Set(
    Realm.objects('OfflineData').map((request) =>
      PATHS.includes(request.handler) ? dataOf(request).idx : undefined,
    ),
  );
  return syncRows(
    'FuelLogs',
    records.filter(({ idx }) => !waiting.has(idx as number)),
    {
      context,
      map: (record) => ({ ...record, offlineId: null }),
      prune,
    },
  );
}

/** Takes the server's whole list. None at all says nothing. */
export function storeAllFuelLogs(records: readonly ServerRecord[]): void {
  if (!records.length) return;
  const unanswered = Realm.objects('OfflineData')
    .filtered('handler == $0 AND oldData != null', ADD_PATH)
    .map(dataOf);
  // The phone has a new fill-up already, and learns its number from the answer. Taken from the list,
  // it would be there twice, and be changed or deleted only once.
  const isOwn = ({ idx, vid, fdt }: ServerRecord) =>
    unanswered.some((fill) => fill.vid === vid && fill.fdt === fdt) && !fillWith(idx as number);
  storeFuelLogs(
    records.filter((record) => !isOwn(record)),
    ['offlineId == null'],
  );
}

/** Keeps a fill-up as the user wants it, and its request; false when that can't be kept. */
function queue(path: string, entry: FuelEntry & { idx?: number }, before?: Fill): boolean {
  let id: number | undefined;
  const isKept = Realm.write(() => {
    const idx = entry.idx ?? Math.min(0, Realm.objects('FuelLogs').min('idx') ?? 0) - 1;
    id = Common.instance.offlineData.saveOfflineData(path, { ...entry, idx }, before)?.id;
    if (id === undefined) throw new Error('The queue takes no fill-ups.');
    const note = { offlineId: id, created: Date.now(), uid: currentUser()?.idx ?? 0 };
    Realm.create('FuelLogs', { ...entry, idx, ...note }, true);
  });
  if (isKept && id !== undefined) send(id);
  return isKept;
}

/** The server's numbers of new fill-ups, by the requests that brought them there. */
const numbers = new Map<number, number>();

type Shown = Pick<Fill, 'idx'> & { offlineId?: number | null };

/** The fill-up that a page has begun with, also when it has got the server's number since. */
function present({ idx, offlineId }: Shown): Row<'FuelLogs'> | undefined {
  const fill = fillWith(idx);
  const isOwn = idx > 0 || fill?.offlineId === offlineId;
  return isOwn ? fill : fillWith(numbers.get(offlineId ?? 0));
}

/** What is wrong with a fill-up that the user has entered, as `validateData` says. */
export const checkFuelLog = ({ idx, offlineId, ...form }: FuelForm) =>
  validateData({ ...form, idx: idx && present({ idx, offlineId })?.idx });

const valuesOf = ({ vid, fcost, frate, fvol, fdt, odo, tfull, isValidFl }: Fill): FuelEntry => {
  return { vid, fcost, frate, fvol, fdt, odo, tfull, isValidFl };
};

/** False when the phone could not keep it. */
export function addFuelLog(form: FuelForm): boolean {
  const entry = formatData(form, true);
  const isKept = queue(ADD_PATH, entry);
  if (isKept) tell();
  return isKept;
}

/** False when there is no such fill-up any more, or the phone could not keep the change. */
export function editFuelLog(form: FuelForm & Shown): boolean {
  const fill = present(form);
  if (!fill) return false;
  const isKept = change(fill, formatData(form, false));
  if (isKept) tell();
  return isKept;
}

function change(fill: Row<'FuelLogs'>, values: FuelEntry): boolean {
  const { idx } = fill;
  const request = requestWith(fill.offlineId);
  if (!request && idx < 0) return queue(ADD_PATH, { ...values, idx });
  if (!request) return queue(EDIT_PATH, { ...values, idx }, fill.toJSON());
  // What the server may have heard of a new fill-up stays as it was, so that it is not stored twice.
  const mayChange = request.handler !== ADD_PATH || !request.oldData;
  if (mayChange) {
    const data = JSON.stringify({ ...dataOf(request), ...values, idx });
    Common.instance.offlineData.updateOfflineData(request.id, data);
  }
  return Realm.write(() => Object.assign(fill, values));
}

/** Takes a fill-up from the phone, with what was still to be told of it. */
function deleteFuelLogFromRealm(idx: number): boolean {
  const fill = fillWith(idx);
  if (!fill) return false;
  const request = requestWith(fill.offlineId);
  // The answer to a new one that the server may have heard of says under which number to delete it.
  const isNeeded = request?.handler === ADD_PATH && request.oldData;
  if (request && !isNeeded) Common.instance.offlineData.deleteOfflineData(request.id);
  Realm.write(() => Realm.delete(fill));
  tell();
  return true;
}

/** Deletes a fill-up once there is a connection; until then only the phone knows. */
function deleteLater(fill: Row<'FuelLogs'>): void {
  const { idx, vid } = fill;
  const { offlineData } = Common.instance;
  const request = offlineData.saveOfflineData(DELETE_PATH, { idx, vid }, fill.toJSON());
  deleteFuelLogFromRealm(idx);
  if (request) send(request.id);
}

const NOT_FOUND = 404;

/** Whether a fill-up is no longer on the server. */
const isGone = (end: Outcome<unknown>) =>
  end.status === NOT_FOUND || (end.ok && Array.isArray(end.data) && end.data.length > 0);

/** Whether it is gone, or goes on the next connection; if not, the user is told why. */
export async function deleteFuelLog(shown: Shown): Promise<boolean> {
  const { idx = 0, vid = 0 } = present(shown) ?? {};
  if (idx < 0) deleteFuelLogFromRealm(idx);
  if (idx <= 0) return true;
  const end = await api.sendDeletion({ idx, vid }, true);
  const fill = fillWith(idx);
  if (!fill) return true;
  if (end.outcome === 'not sent' || end.outcome === 'no answer') deleteLater(fill);
  else if (isGone(end)) {
    deleteFuelLogFromRealm(idx);
    storeFuelLogs(api.fuelLogsIn(end).filter((log) => log.idx !== idx));
  } else {
    showToast(failureText(end), true);
    return false;
  }
  return true;
}

/** Sends what waits under a number of the queue. */
export async function send(id: number): Promise<void> {
  const first = requestWith(id);
  const place = first?.handler === ADD_PATH ? await placeOfFill(dataOf(first)) : undefined;
  // The user may have changed or deleted it meanwhile.
  const request = requestWith(id);
  if (!request) return;
  const data = dataOf(request);
  if (request.handler === DELETE_PATH) return settleDeletion(id, await api.sendDeletion(data));
  if (request.handler === EDIT_PATH) return settle(id, data, await api.sendChange(data));
  const told = request.oldData;
  note(id, request.data);
  const end = await api.sendNew(data, place);
  if (end.outcome === 'not sent') note(id, told);
  return settle(id, data, end);
}

/** Notes what the server may have heard of a new fill-up. */
function note(id: number, told: string | null): void {
  const request = requestWith(id);
  Realm.write(() => {
    if (request) request.oldData = told;
  });
}

const refuse = (end: Outcome<unknown>) =>
  showToast(`${getLabel('FUEL_SYNCED_FAILED')}\n${failureText(end)}`, true);

function settleDeletion(id: number, end: Outcome<unknown>): void {
  const request = requestWith(id);
  if (!request || !isDecided(end)) return;
  const before: Fill = read(request.oldData);
  Common.instance.offlineData.deleteOfflineData(id, true);
  if (isGone(end)) return;
  refuse(end);
  storeFuelLogs([before]);
  tell();
}

/** What the server knows of a vehicle's fill-up at the same moment. */
const fillsWith = ({ vid, fdt }: FuelEntry) => [
  ...Realm.objects('FuelLogs').filtered('vid == $0 AND fdt == $1 AND idx > 0', vid, fdt),
];

/** Brings phone and server in step after the answer to what was sent of a fill-up. */
async function settle(id: number, sent: Numbered, end: Outcome<unknown>): Promise<void> {
  const isNew = sent.idx < 0;
  const records = api.fuelLogsIn(end);
  // The phone gives up its own record only for the server's.
  if (isNew && end.ok && !records.length && !(await getAllFuelLogs())) return;
  if (!isDecided(end)) return;
  const { offlineData } = Common.instance;
  const request = requestWith(id);
  // It was dropped with its fill-up, or has been answered before.
  if (!request) return offlineData.deleteOfflineData(id, true);
  const before: Fill | null = isNew ? null : read(request.oldData);
  const row = fillWith(sent.idx);
  const own = row?.offlineId === id ? row.toJSON() : undefined;
  const wanted =
    own && SENT.some((field) => own[field] !== sent[field]) ? valuesOf(own) : undefined;

  const isLost = end.status === NOT_FOUND;
  let stored: Row<'FuelLogs'>[] = [];
  Realm.write(() => {
    offlineData.deleteOfflineData(id);
    if (row && own) {
      if (isNew || isLost) Realm.delete(row);
      else row.offlineId = null;
    }
    stored = storeFuelLogs(!end.ok && before && !isLost ? [before] : records);
  });
  const known = isNew ? end.ok && (fillsWith(sent)[0] ?? stored[0]) : fillWith(sent.idx);

  if (isNew && known) numbers.set(id, known.idx);
  if (isNew && !own) {
    if (known) deleteLater(known);
  } else if (wanted && known) change(known, wanted);
  else if (wanted && isNew) queue(ADD_PATH, wanted);
  else if (end.ok) showToast(getLabel('FUEL_SYNCED_SUCCESS'), true);
  else refuse(end);

  tell();
  const { vid, mlg } = records.find((log) => log.mlg) ?? {};
  if (vid && mlg) showCalculatedMlgModal({ vid, mlg });
  offlineData.deleteOfflineData(id, true);
}

/** Fetches the fill-ups that the phone does not know yet; false when that has failed. */
export async function getAllFuelLogs(): Promise<boolean> {
  const end = await api.fetchFuelLogs(Math.max(0, Realm.objects('FuelLogs').max('idx') ?? 0));
  if (!end.ok) showToast(getLabel('ERROR_GETTING_FUEL_LOGS'), true);
  else if (storeFuelLogs(end.data).length) tell();
  return end.ok;
}
