import type { EventPayloads } from '../../base/bus';
import { observable } from '../../base/observable';
import { number, record, text } from '../../base/shapes';
import { sendHostEvent } from '../events';

/** Something that the phone tells its user, whatever is on the screen. */
export interface Notice {
  id: number;
  title: string;
  text: string;
  /** What the application is asked to show when the notice is pressed. */
  notif: EventPayloads['NEW_NOTIF_SHOW'][0];
}

const isNotice = record({
  id: number,
  title: text,
  text,
  notif: record({ vid: number, t: number }),
});

/** The notices that are to be seen, the newest first. */
export const notices = observable<readonly Notice[]>([]);

/** The browser has no room for more. */
const MOST = 3;
/** How long a notice covers what lies below it, in ms. */
const SHOWN_FOR = 10_000;

/** A call for help stays until the servers say that it is over. */
const CALL_FOR_HELP = 911;
const stays = ({ notif }: Notice) => notif.t === CALL_FOR_HELP;

const without = (id: number) => notices.get().filter((notice) => notice.id !== id);

/** Shows what the servers have sent; a notice with the same number gives way. */
export function showNotice(notice: unknown): void {
  if (!isNotice(notice)) throw new TypeError('This is no notice');
  const all = [notice, ...without(notice.id)];
  notices.set(all.filter((one, place) => place < MOST || stays(one)));
  if (stays(notice)) return;
  setTimeout(() => notices.set(notices.get().filter((one) => one !== notice)), SHOWN_FOR);
}

export const takeBackNotice = (id: number): void => notices.set(without(id));

/** Whoever uses the phone next is not to read them. */
export const forgetNotices = (): void => notices.set([]);

export function pressNotice({ id, notif }: Notice): void {
  takeBackNotice(id);
  sendHostEvent('nns', notif);
}
