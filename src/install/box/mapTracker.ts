import { isRecord } from '../../base/shapes';
import type { Answer } from '../../net';
import { getLabel, Realm, type Values } from '../../store';
import { Devices } from '../../vehicles';
import type { BoxCode } from './rules';

type Vehicle = Values<'Bikes'>;

export interface Mapped {
  vehicle: Vehicle;
  /** What the SIM card of the tracker costs, when it is still to be activated. */
  plan?: Readonly<Record<string, unknown>>;
}

/** What the server wants to know of the vehicle that the tracker goes into. */
const MEMBERS = ['mo', 'vmk', 'tcap', 'mlg', 'mk', 'md', 'reg', 'typ'] as const;

/** Connects a tracker with one of the user's vehicles. */
export async function mapTracker(vehicle: Vehicle, code: BoxCode): Promise<Answer<Mapped>> {
  const known = MEMBERS.filter((name) => vehicle[name] != null);
  const details = Object.fromEntries(known.map((name) => [name, vehicle[name]]));
  const answer = await Devices.instance.mapDevice({ ...code, ...details, vid: vehicle.idx });
  if (!answer.ok) return answer;
  const { idx, simPlan } = answer.data ?? {};
  const mapped = Realm.objectForPrimaryKey('Bikes', Number(idx))?.toJSON();
  if (!mapped) return { ok: false, text: getLabel('SOMETHING_WRONG') };
  return { ok: true, data: { vehicle: mapped, plan: isRecord(simPlan) ? simPlan : undefined } };
}
