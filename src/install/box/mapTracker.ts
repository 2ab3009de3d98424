import type { Values } from '../../store';
import { connectTracker } from '../../vehicles';
import type { BoxCode } from './rules';

/** What the server wants to know of the vehicle that the tracker goes into. */
const MEMBERS = ['mo', 'vmk', 'tcap', 'mlg', 'mk', 'md', 'reg', 'typ'] as const;

/** Connects a tracker with one of the user's vehicles. */
export function mapTracker(vehicle: Values<'Bikes'>, code: BoxCode) {
  const known = MEMBERS.filter((name) => vehicle[name] != null);
  const details = Object.fromEntries(known.map((name) => [name, vehicle[name]]));
  return connectTracker({ ...code, ...details, vid: vehicle.idx });
}
