import type { Country } from '../../../store/constants';
import { getCountryFromCountries, getNumAndIsd } from '../../../store/constants/callingCodes';

/** A mobile number in the parts that forms have; without a known country it is one of India. */
export function splitNumber(cmob: string | null | undefined): { num: string; country: Country } {
  const known = getNumAndIsd(cmob);
  return {
    num: known?.num ?? '',
    country: getCountryFromCountries('isd', known?.isd ?? '+91')!,
  };
}
