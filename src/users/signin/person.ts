import { INDIA } from '../../store/constants/callingCodes';

/** Whom a sign-in is about: a mobile number with its calling code, or an e-mail address, which wins. */
export interface Person {
  mobileNum?: string;
  eml?: string;
}

/** A person as the servers want to have them named. */
export const named = ({ eml, mobileNum }: Person) => (eml ? { eml } : { cmob: mobileNum });

/** The same with the calling code apart, for what sends or checks a code. */
export const reachedAt = ({ eml, mobileNum }: Person) =>
  eml ? { eml } : { cmob: mobileNum, isd: INDIA.isd };
