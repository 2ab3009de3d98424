/** The `ftyp` of a vehicle; absent counts as petrol. */
export const FUEL_TYPES = { PETROL: 1, DIESEL: 2, ELECTRIC: 3, CNG: 4 } as const;

export const FUEL_TYPE_NAMES: Readonly<Record<number, string>> = {
  1: 'Petrol',
  2: 'Diesel',
  3: 'Electric',
  4: 'CNG',
};
