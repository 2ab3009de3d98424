import type { ServerRecord } from '../../base/bus';
import { isRecord } from '../../base/shapes';
import { showToast } from '../../host';
import type { Answer } from '../../net';
import { getLabel, Realm, type Values } from '../../store';
import { mapDevice } from '../installation/mapDevice';
import { storeReturned } from '../vehicle/returned';
import { insertVehicle, updateVehicle } from './api';
import { changesOf, type Details, recordOf } from './rules';

type Vehicle = Values<'Bikes'>;

const failed = () => ({ ok: false, text: getLabel('SOMETHING_WRONG') }) as const;

/** A server that says yes without a vehicle has not done what was asked. */
function stored(answer: Answer<ServerRecord>, isSelected = false): Answer<Vehicle> {
  if (!answer.ok) return answer;
  const data = storeReturned(answer.data, { isSelected });
  return data ? { ok: true, data } : failed();
}

/** Adds a vehicle, which is selected from then on. */
export const addVehicle = async (details: Details, isWireless?: boolean) =>
  stored(await insertVehicle(recordOf(details, isWireless)), true);

export async function changeVehicle(details: Details, vehicle: Vehicle): Promise<Answer<Vehicle>> {
  const changes = changesOf(details, vehicle);
  const answer = await updateVehicle(changes);
  if (!answer.ok || !isRecord(answer.data)) return stored(answer);
  // What has been emptied may be missing from the answer.
  const { mk, vmk, md, mo } = changes;
  return stored({ ok: true, data: { mk, vmk, md, mo, ...answer.data } });
}

/** A temporary number stays until there is another one. */
const changeAdded = (details: Details, vehicle: Vehicle) =>
  changeVehicle({ ...details, reg: details.reg.trim() || (vehicle.reg ?? '') }, vehicle);

/** What it runs on does not come with its tracker, and has to follow. */
async function completed(vehicle: Vehicle, details: Details): Promise<Vehicle> {
  if (vehicle.ftyp === details.ftyp) return vehicle;
  const answer = await changeAdded(details, vehicle);
  if (answer.ok) return answer.data;
  // The tracker is connected all the same.
  showToast(answer.text, true);
  return vehicle;
}

export interface Connected {
  vehicle: Vehicle;
  /** What the SIM card of the tracker costs, when it is still to be activated. */
  plan?: Readonly<Record<string, unknown>>;
}

/** Adds a vehicle with the tracker that was scanned. */
export async function addWithTracker(
  details: Details,
  box: { uuid: string; imei: string },
): Promise<Answer<Connected>> {
  const { ftyp: _fuel, hwtyp: _hardware, ...record } = recordOf(details);
  const answer = await mapDevice({ ...box, ...record });
  if (!answer.ok) return answer;
  const { idx, simPlan } = answer.data ?? {};
  const vehicle = Realm.objectForPrimaryKey('Bikes', Number(idx))?.toJSON();
  if (!vehicle) return failed();
  const plan = isRecord(simPlan) ? simPlan : undefined;
  return { ok: true, data: { vehicle: await completed(vehicle, details), plan } };
}

/** The user has said something else of the vehicle since. */
export async function changeConnected(
  { vehicle, plan }: Connected,
  details: Details,
): Promise<Answer<Connected>> {
  const answer = await changeAdded(details, vehicle);
  return answer.ok ? { ok: true, data: { vehicle: answer.data, plan } } : answer;
}
