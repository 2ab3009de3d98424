/** What a page of the tour is for; without a condition it is for everybody. */
interface Page {
  name: string;
  ftyp?: (fuel: number) => boolean;
  hwtyp?: (hardware: number) => boolean;
}

const ELECTRIC = 3;
const WIRELESS = 2;

const PAGES: readonly Page[] = [
  { name: 'live' },
  { name: 'alerts' },
  { name: 'lock', hwtyp: (hardware) => hardware !== WIRELESS },
  { name: 'fuel', ftyp: (fuel) => fuel !== ELECTRIC },
  { name: 'help' },
];

/** The tour for a vehicle: the application has the texts, the service the pictures. */
export const tourFor = ({ ftyp, hwtyp }: { ftyp?: number; hwtyp?: number }) =>
  PAGES.filter(
    (page) =>
      (!ftyp || !page.ftyp || page.ftyp(ftyp)) && (!hwtyp || !page.hwtyp || page.hwtyp(hwtyp)),
  ).map(({ name }) => ({
    TITLE: `TOUR_${name.toUpperCase()}`,
    DESCRIPTION: `TOUR_${name.toUpperCase()}_TEXT`,
    IMAGE: { Amber: `tour-${name}-amber.png`, Ocean: `tour-${name}-ocean.png` },
  }));
