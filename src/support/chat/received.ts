import type { ServerRecord } from '../../base/bus';
import { isRecord } from '../../base/shapes';

export const REMINDER = 'serviceReminder';
export const CONTACT = 'contact';

/** What stands in the name of these attachments is a record, which is kept as JSON text. */
const RECORDS: readonly unknown[] = [REMINDER, CONTACT];

/** The row of a message that has come, with the address of its files. */
export const messageRow = (
  { idx, convId, msg, from, ts, appTs, atchmnts }: ServerRecord,
  filesAddress: string | undefined,
) => ({
  idx,
  convId,
  msg,
  from,
  ts,
  appTs: appTs ?? ts,
  atchmnts: (Array.isArray(atchmnts) ? atchmnts : []).filter(isRecord).map(({ type, nm, dur }) => {
    const common = { msgId: idx, convId, type };
    return RECORDS.includes(type)
      ? { ...common, nm: JSON.stringify(nm) }
      : { ...common, nm, uri: `${filesAddress}/${encodeURIComponent(String(nm))}`, dur };
  }),
});

/** The record within an attachment; an empty one when there is none to be read. */
export function recordIn(nm: string | null | undefined): Record<string, unknown> {
  try {
    const value: unknown = JSON.parse(nm ?? '');
    return isRecord(value) ? value : {};
  } catch {
    return {};
  }
}
