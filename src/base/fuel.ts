/** Km per litre and rupees per litre, as far as they are known. */
export interface FuelFigures {
  mlg?: number;
  frate?: number;
}

/** The litres that some metres take, and their rupees; 0 as far as nobody knows. */
export function burnt(metres: number, { mlg, frate = 0 }: FuelFigures) {
  const litres = mlg ? metres / 1000 / mlg : 0;
  return { litres, rupees: litres * frate };
}
