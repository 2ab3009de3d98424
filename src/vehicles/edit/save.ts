import type { ServerRecord } from '../../base/bus';
import { isRecord } from '../../base/shapes';
import { type Answer, didWork } from '../../net';
import { getLabel, type Values } from '../../store';
import { type Connected, connectTracker } from '../installation/mapDevice';
import { storeReturned } from '../vehicle/returned';
import { insertVehicle, updateVehicle } from './api';
import { changesOf, type Details, recordOf } from './rules';

type Vehicle = Values<'Bikes'>;

/** A server that says yes without a vehicle has not done what was asked. */
function stored(answer: Answer<ServerRecord>, isSelected = false): Answer<Vehicle> {
  if (!answer.ok) return answer;
  const data = storeReturned(answer.data, { isSelected });
  return data ? { ok: true, data } : { ok: false, text: getLabel('SOMETHING_WRONG') };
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
  // The tracker is connected all the same.
  return didWork(answer) ? answer.data : vehicle;
}

/** Adds a vehicle with the tracker that was scanned. */
export async function addWithTracker(
  details: Details,
  box: { uuid: string; imei: string },
): Promise<Answer<Connected>> {
  const { ftyp: _fuel, hwtyp: _hardware, ...record } = recordOf(details);
  const answer = await connectTracker({ ...box, ...record });
  if (!answer.ok) return answer;
  const { vehicle, plan } = answer.data;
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
