import { EMG_CNT_ERR_TYPE, PRODUCTS, USER_AGE_LIMIT } from '../store/constants';
import { currentUser, selectedVehicle } from '../store/selected';
import { manipulateDate, ONE_DAY_MS } from './dateTime';

const matches = (pattern: RegExp) => (text: string) => pattern.test(text);

/**
 * An Indian mobile number with its calling code, or in the local form without it. A user of the
 * application without a tracker may have any number, unless `enforce` is set.
 */
export function MobVal(number: string, enforce: unknown = false, local = false): boolean {
  if (!enforce && selectedVehicle()?.prod === PRODUCTS.TarvoAO) return true;
  return (local ? /^[5-9]\d{9}$/ : /^\+91[5-9]\d{9}$/).test(number);
}

/** The code in a text, which may have been pasted with blanks or words. */
export const codeIn = (text: string, length: number): string =>
  text.replace(/\D/g, '').slice(0, length);

export const PinVal = (pin: string): boolean => pin.length === 6;
export const PassVal = matches(/^.{6,}$/);

export const NameVal = matches(/^[a-zA-Z]+$/);
export const IsValidName = NameVal;
/** Written so that it takes linear time on any text; so is that of e-mail addresses. */
export const FullNameVal = matches(/^[a-zA-Z,-](?:[a-zA-Z, -]|[^\S ](?=[a-zA-Z, -]))*$/);
export const EmailVal = matches(/^\w+(?:[.-]\w+)*@\w+(?:[.-]\w+)*\.\w{2,3}$/);
export const IsUserHandle = matches(/^\w{1,15}$/);

export const MacVal = matches(/\b[0-9a-fA-F]{12}\b/);

/** A registration as number plates have it, however it was typed. */
export const regNumIn = (text: string): string => text.replace(/\s/g, '').toUpperCase();
export const regNumVal = (text: string): boolean => /^[A-Z0-9]{8,10}$/.test(regNumIn(text));

/** False for a date more than so many days ago; a text that is no date passes. */
export const DateVal = (text: string, days: number): boolean =>
  !(Date.parse(text) < Math.floor(Date.now() / 1000) * 1000 - days * ONE_DAY_MS);

export const DobVal = (birth: number | Date): boolean =>
  Number(birth) <= manipulateDate({ years: -USER_AGE_LIMIT })!;

type ContactError = (typeof EMG_CNT_ERR_TYPE)[keyof typeof EMG_CNT_ERR_TYPE];

export function EmContactVal(
  isd: string,
  number: string,
  name: string,
  enforce = false,
): { isValid: boolean; err: ContactError | null } {
  const refuse = (err: ContactError) => ({ isValid: false, err });
  const fullNumber = isd + number;
  if (!isd || !number || !MobVal(fullNumber, enforce)) return refuse(EMG_CNT_ERR_TYPE.NUMBER);
  if (fullNumber === currentUser()?.cmob) return refuse(EMG_CNT_ERR_TYPE.OWN_CONTACT);
  return name ? { isValid: true, err: null } : refuse(EMG_CNT_ERR_TYPE.NAME);
}

export const isString = (value: unknown): value is string => typeof value === 'string';

/** Also true for an error that another script context has made. */
export const isError = (value: unknown): value is Error =>
  value instanceof Error || Object.prototype.toString.call(value) === '[object Error]';
