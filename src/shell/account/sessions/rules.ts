import { getLabel } from '../../../store';
import type { Session, SessionLists } from './api';

/** The sessions in one list, the last used first. */
export const inOrder = (lists: SessionLists | null | undefined): Session[] =>
  [
    ...(lists?.app ?? []),
    ...(lists?.web ?? []).map((session) => ({ ...session, web: true }) as const),
  ].sort((a, b) => b.ts - a.ts);

/** When the session began, in ms: its id starts with the seconds. */
export const startOf = ({ _id }: Session): number => Number.parseInt(_id.slice(0, 8), 16) * 1000;

export function deviceName({ web, os = '', brand, mod }: Session): string {
  if (web) return os;
  return brand && mod ? `${brand} ${mod}` : getLabel('UNKNOWN_DEVICE');
}
