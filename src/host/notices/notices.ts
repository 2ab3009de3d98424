import type { EventPayloads } from '../../base/bus';
import { observable } from '../../base/observable';
import { number, record, text } from '../../base/shapes';
import { sendHostEvent } from '../events';
import { phoneData } from '../phoneData';
import { phoneNotices } from './phoneNotices';
import { areSame, CALL_FOR_HELP, isNotif, victimOf } from './rules';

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
  notif: isNotif,
});

/** The notices that are to be seen, the newest first. */
export const notices = observable<readonly Notice[]>([]);

/** The browser has no room for more. */
const MOST = 3;
/** How long a notice covers what lies below it, in ms. */
const SHOWN_FOR = 10_000;

/** Where the lowest thing ends that notices must not cover, in points from the upper edge of the window. */
export const keptFree = observable(0);

/** Somebody needs help, or gives it: nothing but another call for help may cover their page. */
export const areHeld = observable(false);
/** How often they had to wait: what was to be seen before begins anew. */
let holds = 0;

/** Has all other notices wait, and then be seen for as long as usual. */
export function holdNotices(wait: boolean): void {
  if (wait === areHeld.get()) return;
  areHeld.set(wait);
  if (wait) holds += 1;
  else notices.get().forEach(putAwayLater);
}

export const stays = ({ notif }: Notice) => notif.t === CALL_FOR_HELP;

const without = (id: number) => notices.get().filter((notice) => notice.id !== id);

/** What the servers have told lately, also if its user has put it away since. */
let lately: readonly { notif: Notice['notif']; at: number }[] = [];
const isRecent = ({ at }: { at: number }) => Math.abs(Date.now() - at) < SHOWN_FOR;

/** Shows what the servers have sent; a notice with the same number gives way. */
export function showNotice(notice: unknown): void {
  if (!isNotice(notice)) throw new TypeError('This is no notice');
  lately = [...lately.filter(isRecent), { notif: notice.notif, at: Date.now() }];
  if (phoneNotices.areWanted()) phoneNotices.show(notice).catch(() => showInside(notice));
  else showInside(notice);
}

/** The number of the last push message, which has none of the servers': they are all below zero. */
let lastPushed = 0;

/**
 * Shows what has reached the phone's own list while the application is in front. The servers send most
 * news in two ways, and either may be the first, or the only one.
 */
export function showFromPhone(notice: Notice): void {
  // Of two push messages the second tells of something new.
  const told = [...notices.get().filter(({ id }) => id > 0), ...lately.filter(isRecent)];
  // One with a number the application itself had ordered, when it was still away.
  if (notice.id) showInside(notice);
  else if (!told.some(({ notif }) => areSame(notif, notice.notif)))
    showInside({ ...notice, id: --lastPushed });
}

function showInside(notice: Notice): void {
  const others = without(notice.id).filter(
    ({ id, notif }) => id > 0 || !areSame(notif, notice.notif),
  );
  const all = [notice, ...others];
  notices.set(all.filter((one, place) => place < MOST || stays(one)));
  putAwayLater(notice);
}

function putAwayLater(notice: Notice): void {
  if (stays(notice) || areHeld.get()) return;
  const hold = holds;
  setTimeout(() => {
    if (hold === holds) notices.set(notices.get().filter((one) => one !== notice));
  }, SHOWN_FOR);
}

export function takeBackNotice(id: number): void {
  notices.set(without(id));
  phoneNotices.takeBack(id);
}

/** Takes back all that are about something. */
export function takeBackNotices(isMeant: (notif: Notice['notif']) => boolean): void {
  notices.set(notices.get().filter(({ notif }) => !isMeant(notif)));
  phoneNotices.takeBackAll(isMeant);
}

/** Somebody's call for help is over. What a push message has told of it has no number to take it back by. */
export function takeBackCallOf(victim: number): void {
  takeBackNotices((notif) => victimOf(notif) === victim);
}

/** Whose calls for help are shown, by id. */
export const shownVictims = (): number[] =>
  notices.get().flatMap(({ notif }) => victimOf(notif) ?? []);

/** How soon it is looked again whether the home page has come, in ms. */
const PAUSE = 200;
let telling: ReturnType<typeof setTimeout> | undefined;

/** Has the application show what a notice is about, which may have been opened by it. */
function tell(notif: Notice['notif']): void {
  clearTimeout(telling);
  if (phoneData.get('isAtHome')?.() === false) telling = setTimeout(tell, PAUSE, notif);
  else sendHostEvent('nns', notif);
}

/** Whoever uses the phone next is not to read them. */
export function forgetNotices(): void {
  clearTimeout(telling);
  lately = [];
  notices.set([]);
  phoneNotices.forget();
}

export function pressNotice({ id, notif }: Pick<Notice, 'id' | 'notif'>): void {
  takeBackNotice(id);
  tell(notif);
}
