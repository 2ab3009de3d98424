import { either, isRecord, map, number, record, type Shape, text } from '../../base/shapes';
import type { LabelKey } from '../../store';
import { counted } from '../../texts/counted';
import type { DeliveryAddress } from '../../users';

type Id = number | string;

/** What somebody buys: a tracker with its first data plan. */
export interface PlanDetails {
  cardId: Id;
  planId: Id;
  hwtyp?: number;
  planName: string;
  months?: number;
  /** In place of the months: those of each plan. */
  subEnum?: Readonly<Record<string, number>>;
  /** In rupees, before the discount of the catalogue. */
  price: number;
  maxPrice?: number;
  productImagesUrl?: string;
}

const id = either(number, text);
const isComplete: Shape<object> = record(
  { cardId: id, planId: id, planName: text, price: number },
  { hwtyp: number, months: number, subEnum: map(number), productImagesUrl: text },
);

/** What a page or a link has handed over, unless something is missing. */
export function planDetailsIn(params: object): PlanDetails | undefined {
  const { subEnum, ...others } = params as Partial<PlanDetails>;
  // What a page is given stays as it is.
  const details = { ...others, ...(isRecord(subEnum) && { subEnum: { ...subEnum } }) };
  return isComplete(details) ? (details as PlanDetails) : undefined;
}

/** The product with the length of its data plan, where that is known. */
export function itemText({ planName, planId, months, subEnum }: PlanDetails): string {
  const length = months ?? subEnum?.[planId];
  return length ? `${planName} + ${counted(length, 'monthOfData')}` : planName;
}

export function addressText({ line, landmark, cname, sname, pin }: DeliveryAddress): string {
  const parts = [line, landmark, cname, sname].filter(Boolean);
  return `${parts.join(', ')} - ${pin}`;
}

export type NewAddress = Omit<DeliveryAddress, 'idx'>;

export const EMPTY: NewAddress = {
  ...{ name: '', mobile: '', line: '', landmark: '', sname: '', cname: '', pin: '' },
  type: 1,
};

/** What has to be there, in the order of the form, and what is said when it is not. */
const NEEDED = {
  name: 'FORM_NAME_ERROR',
  mobile: 'FORM_MOBILE_ERROR',
  line: 'FORM_FULL_ADDRESS_ERROR',
  landmark: 'FORM_LANDMARK_ERROR',
  sname: 'FORM_STATE_ERROR',
  cname: 'FORM_CITY_ERROR',
  pin: 'FORM_PIN_ERROR',
} as const satisfies Partial<Record<keyof NewAddress, LabelKey>>;

export type Field = keyof typeof NEEDED;

/** What is wrong with an address. A number of the wrong length goes before what is missing. */
export function mistakeIn(address: NewAddress): { field: Field; message: LabelKey } | undefined {
  const { mobile, pin } = address;
  if (pin && pin.length !== 6) return { field: 'pin', message: 'FORM_PIN_LENGTH' };
  if (mobile && mobile.length !== 10) return { field: 'mobile', message: 'FORM_MOBILE_LENGTH' };
  const field = (Object.keys(NEEDED) as Field[]).find((name) => !address[name]);
  return field && { field, message: NEEDED[field] };
}

export const digitsIn = (text: string): string => text.replace(/\D/g, '');
