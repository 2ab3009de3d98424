import { list, number, record, text } from '../../base/shapes';
import { type Answer, answerOf, ask, dataForm, type FormFile, request } from '../../net';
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

type Operation = 'insertTrigger' | 'updatetrigger' | 'deletetrigger';

const post = (operation: Operation, body: object, loader = false): Promise<Answer> =>
  ask({ method: 'POST', path: PATH + operation, body, loader, context: operation });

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
    return post(alert.idx ? 'updatetrigger' : 'insertTrigger', alert, true);
  },

  delete: ({ idx, vehIdArr }: Trigger) => post('deletetrigger', { idx, vehIdArr }, true),

  async get(): Promise<Answer<SpeedAlert[]>> {
    const typ = CUSTOM_ALERT_TYPES.SPEED_ALERT;
    const answer = await ask({
      method: 'POST',
      path: `${PATH}getTriggerData`,
      body: { typ },
      context: 'speed alerts',
      shape: speedAlerts,
    });
    if (!answer.ok) return answer;
    return { ok: true, data: answer.data.map((alert) => ({ title: '', ...alert, typ })) };
  },
};

/** The phone's own list of alerts follows with the next static data; only what is deleted goes at once. */
export const AlertsBL = {
  insertTrigger: (alert: GeofenceRecord | SafeParkingRecord) => post('insertTrigger', alert),

  /** Takes a whole fence, or says only whether it is on. */
  editGeofence: (fence: GeofenceRecord | { idx: number; isEnabled: boolean }) =>
    post('updatetrigger', fence, true),

  async deleteTrigger(alert: { idx: number; vehIdArr: readonly number[]; typ?: number }) {
    const answer = await post('deletetrigger', alert);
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
