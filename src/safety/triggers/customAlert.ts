import { isRecord, list, number, record, type Shape, text } from '../../base/shapes';
import {
  type Answer,
  answerOf,
  dataForm,
  deletionOf,
  type FormFile,
  isDecided,
  request,
} from '../../net';
import { getLabel, Realm } from '../../store';
import { CUSTOM_ALERT_TYPES, type SAFE_PARK_TYPES } from '../../store/constants';

/** What the servers know of every alert; `idx` is theirs, and absent from a new one. */
interface Trigger {
  idx?: number;
  title: string;
  vehIdArr: readonly number[];
  /** Created then, in ms. */
  ts?: number;
}

export interface SpeedAlert extends Trigger {
  typ: typeof CUSTOM_ALERT_TYPES.SPEED_ALERT;
  /** km/h; an empty text as long as nothing is typed. */
  spdLmt: number | '';
  /** For how many ms a vehicle has to be that fast. */
  thrshld: number;
}

export interface GeofenceRecord extends Trigger {
  typ: typeof CUSTOM_ALERT_TYPES.GEO_FENCE;
  gfTyp: number;
  r: number;
  clat: number;
  clong: number;
  isEnabled: boolean;
  region: string;
  gfCts?: readonly [{ nm: string; mob: number }];
}

export interface SafeParkingRecord extends Trigger {
  typ: typeof CUSTOM_ALERT_TYPES.SAFE_PARK;
  spTyp: (typeof SAFE_PARK_TYPES)[keyof typeof SAFE_PARK_TYPES];
  notifTypes: readonly number[];
  /** Absent from an instant parking, which begins when the server hears of it. */
  sts?: number;
  ets?: number;
  gfIds?: readonly number[];
}

/** Some members of a safe parking: the others stay as they are. */
export type SafeParkingChange = Partial<Omit<SafeParkingRecord, 'typ' | 'idx'>> & {
  idx: number;
  isEnabled?: boolean;
  /** Null ends the skipping. */
  skipTill?: number | null;
};

const PATH = '/gl/users/triggers/';

type Operation = 'insertTrigger' | 'updatetrigger' | 'deletetrigger' | 'getTriggerData';

const post = <T>(operation: Operation, body: object, loader = false, shape?: Shape<T>) =>
  request<T>({ method: 'POST', path: PATH + operation, body, loader, context: operation, shape });

type NewAlert = SpeedAlert | GeofenceRecord | SafeParkingRecord;

/** These differ though two alerts do the same. */
const NO_MATTER = ['ts', 'typ', 'region'];
/** What an alert may go without. */
const OPTIONAL = { gfCts: undefined, gfIds: undefined };

const asText = (value: unknown) => JSON.stringify(value ?? []);

/** Whether an alert that the servers know does just what a new one shall. */
const isLike = (alert: NewAlert) => (known: Record<string, unknown>) =>
  known.isEnabled !== false &&
  Object.entries({ ...OPTIONAL, ...alert }).every(
    ([name, value]) => NO_MATTER.includes(name) || asText(known[name]) === asText(value),
  );

/** The kinds of which a new alert was sent, and nobody knows whether the servers have it. */
const unclear = new Set<number>();

/** Makes an alert. Tried again after a lost answer it must not become two, which would warn twice. */
async function insert(alert: NewAlert, loader?: boolean): Promise<Answer> {
  const { typ } = alert;
  if (unclear.has(typ)) {
    const known = await post('getTriggerData', { typ }, loader, list(isRecord));
    const isUnreachable = known.outcome === 'not sent' || known.outcome === 'no answer';
    if (isUnreachable) return answerOf(Promise.resolve(known));
    if (known.ok && known.data.some(isLike(alert))) {
      unclear.delete(typ);
      return { ok: true, data: undefined };
    }
  }
  unclear.add(typ);
  const outcome = await post('insertTrigger', alert, loader);
  if (isDecided(outcome)) unclear.delete(typ);
  return answerOf(Promise.resolve(outcome));
}

/** Limits that can be set, in km/h. */
const SLOWEST = 30;
const FASTEST = 300;

/** What is wrong with a speed alert, in words for the user. */
function faultIn({ title, spdLmt, thrshld, vehIdArr }: SpeedAlert): string | undefined {
  const limit = Number(spdLmt);
  if (!title) return getLabel('ENTER_TITLE');
  if (!limit) return getLabel('ENTER_SPEED_LIMIT');
  if (limit < SLOWEST) return getLabel('ENTER_GT_SPEED_LIMIT', SLOWEST);
  if (limit > FASTEST) return getLabel('ENTER_LT_SPEED_LIMIT', FASTEST);
  if (!thrshld) return getLabel('ENTER_TIME_DUR');
  return vehIdArr.length ? undefined : getLabel('SELECT_VEHICLE_ERROR');
}

const speedAlerts = list(
  record(
    { idx: number, spdLmt: number, thrshld: number, vehIdArr: list(number) },
    { title: text, ts: number },
  ),
);

export const SpeedAlertBL = {
  async upsert(alert: SpeedAlert): Promise<Answer> {
    const fault = faultIn(alert);
    if (fault) return { ok: false, text: fault };
    return alert.idx ? answerOf(post('updatetrigger', alert, true)) : insert(alert, true);
  },

  delete: ({ idx, vehIdArr }: Trigger) =>
    deletionOf(post('deletetrigger', { idx, vehIdArr }, true)),

  async get(): Promise<Answer<SpeedAlert[]>> {
    const typ = CUSTOM_ALERT_TYPES.SPEED_ALERT;
    const answer = await answerOf(post('getTriggerData', { typ }, false, speedAlerts));
    if (!answer.ok) return answer;
    return { ok: true, data: answer.data.map((alert) => ({ title: '', ...alert, typ })) };
  },
};

/** The phone's own list of alerts follows with the next static data; only what is deleted goes at once. */
export const AlertsBL = {
  insertTrigger: (alert: GeofenceRecord | SafeParkingRecord) => insert(alert),

  /** Takes a whole fence, or says only whether it is on. */
  editGeofence: (fence: GeofenceRecord | { idx: number; isEnabled: boolean }) =>
    answerOf(post('updatetrigger', fence, true)),

  async deleteTrigger(alert: { idx: number; vehIdArr: readonly number[]; typ?: number }) {
    const answer = await deletionOf(post('deletetrigger', alert));
    const row = answer.ok && Realm.objectForPrimaryKey('Triggers', alert.idx);
    if (row) Realm.write(() => Realm.delete(row));
    return answer;
  },

  updateSafeParking: (change: SafeParkingChange, files: readonly FormFile[] = []) =>
    answerOf(
      request({
        method: 'POST',
        path: `${PATH}updatesptrigger`,
        body: dataForm({ ...change, typ: CUSTOM_ALERT_TYPES.SAFE_PARK }, files),
        context: 'updatesptrigger',
      }),
    ),
};
