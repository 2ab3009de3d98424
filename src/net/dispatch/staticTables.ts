/** The members of the static data whose tables belong to no manager. */
import type { ServerRecord } from '../../base/bus';
import { syncRows } from '../../store';
import { CUSTOM_ALERT_TYPES } from '../../store/constants';

type Records = readonly ServerRecord[];

const context = 'static data';

const pick = (record: ServerRecord, members: readonly string[]) =>
  Object.fromEntries(members.map((member) => [member, record[member]]));

/** What is kept of an alert by its kind; all other kinds are about parking. */
const DETAILS: Readonly<Record<number, readonly string[]>> = {
  [CUSTOM_ALERT_TYPES.SPEED_ALERT]: ['spdLmt', 'thrshld'],
  [CUSTOM_ALERT_TYPES.GEO_FENCE]: ['gfTyp', 'r', 'clat', 'clong', 'gfCts', 'isEnabled'],
};
const PARKING = [
  'sts',
  'ets',
  'notifTypes',
  'gfIds',
  'spTyp',
  'ts',
  'isEnabled',
  'skipTill',
  'img',
];

function detailsOf(record: ServerRecord): string {
  const details = pick(record, DETAILS[record.typ as number] ?? PARKING);
  return JSON.stringify({ ...details, img: details.img || undefined });
}

export function storeTriggers(records: Records): void {
  syncRows('Triggers', records, {
    context,
    prune: true,
    map: (record) => ({
      ...pick(record, ['idx', 'ts', 'typ']),
      nm: record.title,
      vids: record.vehIdArr,
      meta: detailsOf(record),
    }),
  });
}

export function storeMileages(records: Records): void {
  syncRows('Mileages', records, { context });
}

export function storePairedDevices(records: Records): void {
  syncRows('PairedDevices', records, {
    context,
    prune: true,
    map: ({ dd, ...record }) => ({ ...record, ...(dd as ServerRecord) }),
  });
}

export function storeAccidentInsurance(records: Records): void {
  syncRows('AccidentInsurance', records, { context });
}
