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

const countries: readonly Country[] = countriesData.map(({ c, flag, gid, i, n }) => ({
  nm: n,
  isd: `+${i}`,
  gid,
  ctrc: c,
  isdNm: `(+${i}) ${n}`,
  flag: String.fromCodePoint(...flag),
}));

/** Every country, India first; the same list for every caller. */
export const getCountries = () => countries;
