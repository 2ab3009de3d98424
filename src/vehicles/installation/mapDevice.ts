import type { ServerRecord } from '../../base/bus';
import { isRecord } from '../../base/shapes';
import type { Answer } from '../../net';
import { getLabel, Realm, type Values } from '../../store';
import { storeReturned } from '../vehicle/returned';
import { sendMapping } from './api';
import { MAPPED, noteBeginning, SIM } from './stages';

/** A tracker as its box names it, and the vehicle that it goes into. */
export type Mapping = { imei: string; uuid: string } & Readonly<Record<string, unknown>>;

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

/** The same for a tracker that the user installs now: that can be taken up again from here on. */
export async function connectTracker(mapping: Mapping): Promise<Answer<Connected>> {
  const answer = await mapDevice(mapping);
  if (!answer.ok) return answer;
  const { idx, simPlan } = answer.data ?? {};
  const vehicle = Realm.objectForPrimaryKey('Bikes', Number(idx))?.toJSON();
  if (!vehicle) return { ok: false, text: getLabel('SOMETHING_WRONG') };
  const plan = isRecord(simPlan) ? simPlan : undefined;
  noteBeginning(vehicle.idx, plan ? SIM : MAPPED);
  return { ok: true, data: { vehicle, plan } };
}
