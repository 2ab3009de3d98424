import { sum } from '../src/base/lists';
import type { Account } from './accounts';
import type { Paper, Reminder } from './data/records';
import type { World } from './world';

/** People are told so long before a document expires. */
const AHEAD = 7 * 24 * 3_600_000;

const inMonths = (time: number, months: number) => {
  const date = new Date(time);
  return date.setMonth(date.getMonth() + months);
};

type Due = Pick<Reminder, 'ts' | 'title' | 'body'>;

function expiry({ docNm, expDt }: Paper, now: number): Due | undefined {
  if (!expDt || expDt - AHEAD > now) return undefined;
  const body = `It ${expDt < now ? 'has expired' : 'expires soon'}. Please renew it.`;
  return { ts: expDt - AHEAD, title: `${docNm}`, body };
}

function nextService({ journal, now }: World, bill: Paper): Due | undefined {
  const { vid, billDt = 0, durReminder, dstReminder } = bill;
  const title = 'Time for a service';
  const due = durReminder ? inMonths(billDt, durReminder) : undefined;
  if (due && due <= now()) {
    return { ts: due, title, body: `The last one was long ago: ${bill.title}.` };
  }
  if (!dstReminder || !vid) return undefined;
  const kilometres = sum(journal.daysOf(vid, billDt, now()), 'dst') / 1000;
  if (kilometres < dstReminder) return undefined;
  const body = `Your vehicle has gone ${Math.round(kilometres)} km since then: ${bill.title}.`;
  return { ts: now(), title, body };
}

/** Adds what has fallen due to the papers of an account. */
export function raiseReminders(world: World, { household }: Account): void {
  const raise = (paper: Paper, due: Due | undefined) => {
    const { again } = paper.reminder;
    const isNew = !('ts' in paper.reminder) || (again !== undefined && again <= world.now());
    if (due && isNew) paper.reminder = { ...due, snooze: true, userAck: false };
  };
  for (const document of household.documents) raise(document, expiry(document, world.now()));
  for (const bill of household.bills) raise(bill, nextService(world, bill));
}
