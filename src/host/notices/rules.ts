import { number, record } from '../../base/shapes';
import type { NoticeChannel } from '../phoneData';
import type { Notice } from './notices';

/** Kinds of notices with a way of their own: a call for help stays until the servers say that it is over. */
export const CALL_FOR_HELP = 911;
/** A dealer has written. */
export const DEALER_CHAT = 301;

/** The channel of a kind of notices; the last one takes what belongs to no other. */
export const channelOf = (type: number, channels: readonly NoticeChannel[]): string =>
  (channels.find(({ types }) => types.includes(type)) ?? channels.at(-1))?.id ?? '';

export const isNotif = record({ vid: number, t: number });

const hasVictim = record({ victim: record({ uid: number }) });
/** Who needs help, by id. */
export const victimOf = (notif: Notice['notif']) =>
  hasVictim(notif) ? notif.victim.uid : undefined;

/** Whether two notices tell the same. Several people may need help at a time. */
export const areSame = (one: Notice['notif'], other: Notice['notif']): boolean =>
  one.vid === other.vid && one.t === other.t && victimOf(one) === victimOf(other);

/** What a notice of the phone carries for the application; a push message can hold texts only. */
export const cargoOf = ({ notif }: Pick<Notice, 'notif'>) => ({ notif: JSON.stringify(notif) });

export function notifIn(cargo: Record<string, unknown> | undefined): Notice['notif'] | undefined {
  try {
    const notif: unknown = JSON.parse(String(cargo?.notif));
    return isNotif(notif) ? notif : undefined;
  } catch {
    return undefined;
  }
}
