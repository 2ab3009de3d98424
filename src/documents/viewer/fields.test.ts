import { expect, it } from 'vitest';
import { startWithoutServers } from '../../testing';
import { ACCESSORY_LAYOUT, DOCUMENT_LAYOUT, SERVICE_LAYOUT } from '../form/layouts';
import type { Stored } from '../records/record';
import { shownIn } from './fields';

const day = (year: number, month: number, date: number) => new Date(year, month, date).getTime();
const NOW = new Date(2026, 5, 15, 12).getTime();
const COMMON = { idx: 1, cdt: 1, files: [], reminder: {} };
const BILL = { ...COMMON, vid: 7, title: 'Oil', billDt: day(2026, 0, 31), billAmt: 450 };
const NOTHING = {
  shopName: null,
  shopContact: null,
  warrDt: null,
  durReminder: null,
  dstReminder: null,
};

const shown = (layout: typeof DOCUMENT_LAYOUT, record: Stored) =>
  Object.fromEntries(
    layout.flat().flatMap((field) => {
      const { text, isOver } = shownIn(field, record, NOW) ?? {};
      return text ? [[field.key, isOver ? `${text}!` : text]] : [];
    }),
  );

it('shows what a record has, and marks what is over', () => {
  startWithoutServers();
  const licence = { ...COMMON, vid: null, type: 101, docNm: 'Driving License', thumbnails: [] };
  expect(shown(DOCUMENT_LAYOUT, { ...licence, expDt: null })).toEqual({
    docNm: 'Driving licence',
    expDt: 'N/A',
  });
  for (const [date, expDt] of [
    [14, "14th Jun '26!"],
    // It is valid to the end of its last day.
    [15, "15th Jun '26"],
  ] as const) {
    const document = { ...licence, expDt: day(2026, 5, date) };
    expect(shown(DOCUMENT_LAYOUT, document)).toMatchObject({ expDt });
  }

  const helmet = { ...BILL, ...NOTHING, type: 2, billAmt: 0, warrDt: day(2026, 6, 1) };
  expect(shown(ACCESSORY_LAYOUT, helmet)).toEqual({
    title: 'Oil',
    billDt: "31st Jan '26",
    warrDt: "1st Jul '26",
  });

  // February has no 31st day.
  const service = { ...BILL, ...NOTHING, type: 1, durReminder: 1, dstReminder: 3000 };
  expect(shown(SERVICE_LAYOUT, service)).toMatchObject({
    billAmt: '₹450',
    srcReminder: "3rd Mar '26 | 3000 km",
  });
  const due = { ...service, durReminder: null, reminder: { ts: NOW - 1 } };
  expect(shown(SERVICE_LAYOUT, due)).toMatchObject({ srcReminder: '3000 km!' });
});
