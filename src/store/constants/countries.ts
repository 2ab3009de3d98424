import { countriesData } from './countriesData';

export interface Country {
  nm: string;
  /** The calling code with its plus sign. */
  isd: string;
  gid: number;
  ctrc: string;
  isdNm: string;
  flag: string;
}

const REGIONAL_INDICATOR_A = 0x1f1e6;

/** A flag is written with the two letters of its country in an alphabet of their own. */
const flagOf = (code: string) =>
  String.fromCodePoint(
    ...[...code].map((letter) => REGIONAL_INDICATOR_A + letter.charCodeAt(0) - 65),
  );

const countries: readonly Country[] = countriesData.map(([ctrc, callingCode, gid, nm]) => ({
  nm,
  isd: `+${callingCode}`,
  gid,
  ctrc,
  isdNm: `(+${callingCode}) ${nm}`,
  flag: flagOf(ctrc),
}));

/** Every country, India first; the same list for every caller. */
export const getCountries = () => countries;
