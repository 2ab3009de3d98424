import { type Country, dualAuthCountries, getCountries } from '.';

/** Splits a full number into its calling code and the rest. */
export function getNumAndIsd(
  number: string | null | undefined,
): { num: string; isd: string } | null {
  const isd = number && getCountries().find((country) => number.startsWith(country.isd))?.isd;
  return isd ? { num: number.slice(isd.length), isd } : null;
}

export const getCountryFromCountries = <F extends keyof Country>(
  field: F,
  value: Country[F],
): Country | undefined => getCountries().find((country) => country[field] === value);

/** The country whose mobile numbers can sign in, and be called in an emergency. */
export const INDIA = getCountryFromCountries('ctrc', 'IN')!;

/** A mobile number in the parts that forms have; without a known country it is one of India. */
export function splitNumber(number: string | null | undefined): { num: string; country: Country } {
  const known = getNumAndIsd(number);
  const country = known && getCountryFromCountries('isd', known.isd);
  return { num: known?.num ?? '', country: country ?? INDIA };
}

export const getCountriesWithDualAuth = (): Country[] =>
  getCountries().filter(({ ctrc }) => dualAuthCountries.includes(ctrc));
