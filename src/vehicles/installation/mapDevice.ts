import type { ServerRecord } from '../../base/bus';
import { isRecord } from '../../base/shapes';
import { type Answer, getLoaderInstance, renewLists } from '../../net';
import { getLabel, Realm, type Values } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { currentUser } from '../../store/selected';
import { trackerOf } from '../../store/trackers';
import { storeReturned } from '../vehicle/returned';
import { sendMapping } from './api';
import { MAPPED, noteBeginning, SIM } from './stages';

/** A tracker as its box names it, and the vehicle that it goes into. */
type Mapping = { imei: string; uuid: string } & Readonly<Record<string, unknown>>;

const packed = (code: string): string => code.replace(/\s/g, '');

/** Connects a tracker with a vehicle, which is selected from then on. */
export async function mapDevice({
  imei,
  uuid,
  ...vehicle
}: Mapping): Promise<Answer<ServerRecord | undefined>> {
  const answer = await sendMapping({ ...vehicle, imei: packed(imei), uuid: packed(uuid) });
  if (answer.ok && answer.data?.idx) storeReturned(answer.data, { isSelected: true });
  return answer;
}

export interface Connected {
  vehicle: Values<'Bikes'>;
  /** What the SIM card of the tracker costs, when it is still to be activated. */
  plan?: Readonly<Record<string, unknown>>;
}

/** The vehicle with a tracker whose connecting nobody has answered, if it was connected all the same. */
async function findConnected(imei: number): Promise<Connected | undefined> {
  const userId = currentUser()?.idx;
  const loader = getLoaderInstance();
  loader.showLoader();
  await renewLists();
  loader.closeLoader();
  const did = Realm.objects('Device').filtered('imei == $0', imei).at(0)?.idx;
  const vehicle = did && Realm.objects('Bikes').filtered('did == $0', did).at(0);
  const user = currentUser();
  // The user may have left meanwhile.
  if (!vehicle || !user || user.idx !== userId) return undefined;
  Realm.write(() => {
    user.selVeh = vehicle.idx;
  });
  // What its SIM card costs is asked for where it is paid.
  return { vehicle: vehicle.toJSON(), plan: trackerOf(vehicle).sellsSim ? {} : undefined };
}

/** The same for a tracker that the user installs now: that can be taken up again from here on. */
export async function connectTracker(mapping: Mapping): Promise<Answer<Connected>> {
  const { CONNECTING_IMEI } = REALM_KEY_VALUE_KEYS;
  const imei = Number(packed(mapping.imei));
  const isRepeated = Realm.getValueFromKeyValue(CONNECTING_IMEI) === imei;
  // One that the user has had before would be found whatever becomes of this.
  const isNew = isRepeated || !Realm.objects('Device').filtered('imei == $0', imei).length;
  if (isNew) Realm.setKeyValue(CONNECTING_IMEI, imei);
  const answer = await mapDevice(mapping);
  // A tracker that is connected already is refused.
  const isOpen = isNew && !answer.ok && (isRepeated || !answer.isRefused);
  const connected = isOpen ? await findConnected(imei) : undefined;
  const isOver = connected || answer.ok || answer.isRefused;
  if (isNew && isOver) Realm.setKeyValue(CONNECTING_IMEI, 0);
  if (connected) return { ok: true, data: connected };
  if (!answer.ok) return answer;
  const { idx, simPlan } = answer.data ?? {};
  const vehicle = Realm.objectForPrimaryKey('Bikes', Number(idx))?.toJSON();
  if (!vehicle) return { ok: false, text: getLabel('SOMETHING_WRONG') };
  const plan = isRecord(simPlan) ? simPlan : undefined;
  noteBeginning(vehicle.idx, plan ? SIM : MAPPED);
  return { ok: true, data: { vehicle, plan } };
}
