import type { LabelKey } from '../labels/define';
import { codesOf } from './codes';

interface Kind {
  /** The `type` of a record. */
  code: number;
  name: LabelKey;
  /** What analytics call it. */
  log: string;
}

interface DocumentKind extends Kind {
  /** Where its card has a place, also as long as there is none. */
  shelf: 'personal' | 'vehicle';
  /** The title with which the servers keep it; null when the user gives one. */
  title: string | null;
}

/** All that sets the kinds of documents apart, in the order of their cards. */
const DOCUMENTS = {
  DRIVING_LICENSE: {
    code: 101,
    name: 'DRIVING_LICENSE',
    log: 'lcns',
    shelf: 'personal',
    title: 'Driving License',
  },
  VEHICLE_RC: {
    code: 201,
    name: 'VEHICLE_RC',
    log: 'vrc',
    shelf: 'vehicle',
    title: 'Vehicle RC',
  },
  VEHICLE_INSURANCE: {
    code: 202,
    name: 'INSURANCE_DETAILS',
    log: 'vins',
    shelf: 'vehicle',
    title: 'Insurance Details',
  },
  VEHICLE_PUC: {
    code: 203,
    name: 'PUC_CERTIFICATE',
    log: 'vpuc',
    shelf: 'vehicle',
    title: 'PUC Certificate',
  },
  CUSTOM: {
    code: 500,
    name: 'OTHER_DOCUMENTS',
    log: 'othr',
    shelf: 'personal',
    title: null,
  },
} as const satisfies Record<string, DocumentKind>;

/** The same of bills, each with the label of the folder that holds them. */
const BILLS = {
  SERVICING: { code: 1, name: 'SERVICE_BILLS', log: 'srvc' },
  ACCESSORY: { code: 2, name: 'ACCESSORY_BILLS', log: 'acc' },
} as const satisfies Record<string, Kind>;

const namesOf = <Kinds extends Readonly<Record<string, Kind>>>(kinds: Kinds) =>
  Object.fromEntries(Object.values(kinds).map(({ code, name }) => [code, name])) as {
    readonly [Name in keyof Kinds as Kinds[Name]['code']]: Kinds[Name]['name'];
  };

export const documentKinds: readonly DocumentKind[] = Object.values(DOCUMENTS);
export const DOCUMENT_TYPES = codesOf(DOCUMENTS);
export const DOCUMENT_TYPE_IDS: ReadonlySet<number> = new Set(Object.values(DOCUMENT_TYPES));
/** The labels of documents without a title of their own. */
export const DEFAULT_DOCUMENT_NAMES = namesOf(DOCUMENTS);

export const billKinds: readonly Kind[] = Object.values(BILLS);
export const BILL_TYPES = codesOf(BILLS);
export const BILL_TYPE_IDS: ReadonlySet<number> = new Set(Object.values(BILL_TYPES));
export const VEHICLE_BILL_NAMES = namesOf(BILLS);

/** How the Base64 text of a file begins, by its kind. */
export const BASE64_HEADERS = { PDF: 'JVBER', JPG: '/9j/4', PNG: 'iVBORw' } as const;

/** Makes an address that shows a picture from its Base64 text. */
export const BASE64_IMAGE_PREFIX = 'data:image/*;base64,';
