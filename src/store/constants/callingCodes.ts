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

export const getCountriesWithDualAuth = (): Country[] =>
  getCountries().filter(({ ctrc }) => dualAuthCountries.includes(ctrc));
