import type { LabelKey } from '../labels/define';

export const DOCUMENT_TYPES = {
  DRIVING_LICENSE: 101,
  VEHICLE_RC: 201,
  VEHICLE_INSURANCE: 202,
  VEHICLE_PUC: 203,
  CUSTOM: 500,
} as const;
type DocumentType = (typeof DOCUMENT_TYPES)[keyof typeof DOCUMENT_TYPES];
export const DOCUMENT_TYPE_IDS: ReadonlySet<number> = new Set(Object.values(DOCUMENT_TYPES));

/** The labels of documents without a title of their own. */
export const DEFAULT_DOCUMENT_NAMES = {
  101: 'DRIVING_LICENSE',
  201: 'VEHICLE_RC',
  202: 'INSURANCE_DETAILS',
  203: 'PUC_CERTIFICATE',
  500: 'OTHER_DOCUMENTS',
} as const satisfies Record<DocumentType, LabelKey>;

export const BILL_TYPES = { SERVICING: 1, ACCESSORY: 2 } as const;
type BillType = (typeof BILL_TYPES)[keyof typeof BILL_TYPES];
export const BILL_TYPE_IDS: ReadonlySet<number> = new Set(Object.values(BILL_TYPES));

/** The labels of the folders that hold bills. */
export const VEHICLE_BILL_NAMES = {
  1: 'SERVICE_BILLS',
  2: 'ACCESSORY_BILLS',
} as const satisfies Record<BillType, LabelKey>;

/** How the Base64 text of a file begins, by its kind. */
export const BASE64_HEADERS = { PDF: 'JVBER', JPG: '/9j/4', PNG: 'iVBORw' } as const;

/** Makes an address that shows a picture from its Base64 text. */
export const BASE64_IMAGE_PREFIX = 'data:image/*;base64,';
