import { getLabel, type LabelKey } from '../../store';
import { BILL_TYPES, billKinds, documentKinds } from '../../store/constants';
import type { Formats } from '../../ui/uploader';

export const FIELD_TYPES = {
  TEXT: 'text',
  DATE: 'date',
  UPLOAD: 'files',
  REMINDER: 'reminder',
} as const;

interface Slot {
  /** The label of the slot. */
  nm: LabelKey;
  required?: boolean;
}

export interface Field {
  /** The field of the record. */
  key: string;
  nm?: LabelKey;
  /** Without one it fills the rest of its row. */
  type?: (typeof FIELD_TYPES)[keyof typeof FIELD_TYPES];
  required?: boolean;
  /** A date that lies behind us, or is today. */
  isPast?: boolean;
  keyboardType?: 'number-pad';
  prefix?: string;
  icon?: string;
  /** Of an upload: its slots, and where files may come from. */
  files?: readonly Slot[];
  formats?: Formats;
  /** Shown also when the record has no value. */
  showNull?: boolean;
}

/** The rows from top to bottom, each with one field or two. */
export type Layout = readonly (readonly Field[])[];

const { TEXT, DATE, UPLOAD, REMINDER } = FIELD_TYPES;
const PHOTOS: Formats = { camera: true, gallery: true };
const photos = (count: number): Slot[] =>
  Array.from({ length: count }, (_, i) => ({ nm: 'ADD_IMAGE', required: i === 0 }));

const DOCUMENT_FORM_LAYOUT: Layout = [
  [{ key: 'docNm', nm: 'DOCUMENT_NAME', type: TEXT, required: true }],
  [{ key: 'expDt', nm: 'EXPIRY_DATE', type: DATE }, { key: 'expNull' }],
  [
    {
      key: 'files',
      nm: 'UPLOAD_DOCUMENTS',
      type: UPLOAD,
      files: [{ nm: 'FRONT_SIDE', required: true }, { nm: 'BACK_SIDE' }],
      formats: { ...PHOTOS, document: true },
    },
  ],
];

/** When and how much; the same on every bill. */
const PAYMENT: readonly Field[] = [
  { key: 'billDt', nm: 'BILLING_DATE', type: DATE, required: true, isPast: true },
  {
    key: 'billAmt',
    nm: 'BILLING_AMOUNT',
    type: TEXT,
    required: true,
    keyboardType: 'number-pad',
    prefix: '₹',
    icon: 'rupee',
  },
];

const SERVICE_FORM_LAYOUT: Layout = [
  [{ key: 'title', nm: 'BILL_TITLE', type: TEXT, required: true }],
  PAYMENT,
  [{ key: 'shopName', nm: 'SERVICE_CENTER_NAME', type: TEXT }],
  [
    {
      key: 'shopContact',
      nm: 'SERVICE_CENTER_CONTACT',
      type: TEXT,
      keyboardType: 'number-pad',
    },
  ],
  [{ key: 'files', nm: 'UPLOAD_BILL', type: UPLOAD, files: photos(3), formats: PHOTOS }],
  [{ key: 'srcReminder', nm: 'NEXT_SERVICE_REMINDER', type: REMINDER }],
];

const ACCESSORY_FORM_LAYOUT: Layout = [
  [{ key: 'title', nm: 'ACCESSORY_NAME', type: TEXT, required: true }],
  PAYMENT,
  [{ key: 'shopName', nm: 'SHOP_NAME', type: TEXT }],
  [{ key: 'shopContact', nm: 'SHOP_CONTACT', type: TEXT, keyboardType: 'number-pad' }],
  [{ key: 'warrDt', nm: 'WARRANTY_EXPIRY_DATE', type: DATE }, { key: 'accNull' }],
  [{ key: 'files', nm: 'UPLOAD_BILL', type: UPLOAD, files: photos(2), formats: PHOTOS }],
];

export const DOCUMENT_LAYOUT: Layout = [
  [{ key: 'docNm', nm: 'DOCUMENT_NAME', type: TEXT }],
  [{ key: 'expDt', nm: 'EXPIRY_DATE', type: DATE, showNull: true }],
];

const PAID: readonly Field[] = [
  { key: 'billDt', nm: 'DATE', type: DATE },
  { key: 'billAmt', nm: 'AMOUNT', type: TEXT, prefix: '₹' },
];

export const SERVICE_LAYOUT: Layout = [
  [{ key: 'title', nm: 'BILL_TITLE', type: TEXT }],
  PAID,
  [{ key: 'shopName', nm: 'SERVICE_CENTER_NAME', type: TEXT }],
  [{ key: 'shopContact', nm: 'SERVICE_CENTER_CONTACT', type: TEXT }],
  [{ key: 'srcReminder', nm: 'REMINDER', type: REMINDER }],
];

export const ACCESSORY_LAYOUT: Layout = [
  [{ key: 'title', nm: 'ACCESSORY_NAME', type: TEXT }],
  PAID,
  [{ key: 'shopName', nm: 'SHOP_NAME', type: TEXT }],
  [{ key: 'shopContact', nm: 'SHOP_CONTACT', type: TEXT }],
  [{ key: 'warrDt', nm: 'WARRANTY', type: DATE }],
];

const { SERVICING, ACCESSORY } = BILL_TYPES;

/** How a record of this kind is entered, and how it is shown. */
export function layoutsOf(type: number): { form: Layout; view: Layout } {
  if (type === SERVICING) return { form: SERVICE_FORM_LAYOUT, view: SERVICE_LAYOUT };
  if (type === ACCESSORY) return { form: ACCESSORY_FORM_LAYOUT, view: ACCESSORY_LAYOUT };
  return { form: DOCUMENT_FORM_LAYOUT, view: DOCUMENT_LAYOUT };
}

/** What is the same for every document of a kind; the user does not enter it. */
export const FORM_FIXED_VALUES: Readonly<Record<number, Readonly<Record<string, string>>>> =
  Object.fromEntries(
    documentKinds.flatMap(({ code, title }) => (title ? [[code, { docNm: title }]] : [])),
  );

/** What analytics call a kind of record. */
export const getLogName = ({ type }: { type: number }): string =>
  [...billKinds, ...documentKinds].find(({ code }) => code === type)?.log ?? '';

/** The title of the form for a new bill. */
export const newBillTitle = (type: number): string =>
  getLabel(type === SERVICING ? 'ADD_SERVICE_BILL' : 'ADD_ACCESSORY_BILL');
