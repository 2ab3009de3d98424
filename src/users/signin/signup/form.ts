import { INDIA } from '../../../store/constants/callingCodes';
import { EmailVal, FullNameVal, IsUserHandle, PassVal } from '../../../texts/validation';
import type { City } from '../../places';
import type { SignUpBody } from '../records';

export interface Form {
  uh: string;
  pwd: string;
  nm: string;
  eml: string;
  city: (City & { sName?: string }) | null;
}
export type Field = keyof Form;

/** What each field has to pass, in the order in which faults are told, one at a time. */
const CHECKS: { readonly [F in Field]: (value: Form[F]) => boolean } = {
  nm: FullNameVal,
  pwd: PassVal,
  uh: IsUserHandle,
  eml: EmailVal,
  city: (city) => city !== null,
};

export const firstFault = (form: Form): Field | undefined =>
  (Object.keys(CHECKS) as Field[]).find(
    (field) => !(CHECKS[field] as (value: unknown) => boolean)(form[field]),
  );

export const isComplete = (form: Form): boolean => Object.values(form).every(Boolean);

/** The form as the server takes it, for a number that a code has proven. */
export const bodyOf = ({ uh, pwd, nm, eml, city }: Form, cmob: string): SignUpBody => ({
  cmob,
  isd: INDIA.isd,
  eml,
  emlChk: true,
  pwd,
  nm,
  uh,
  cid: city?.idx,
  cName: city?.nm,
  sid: city?.sid,
  sName: city?.sName,
});
