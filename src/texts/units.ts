/** How every page says ways, speeds and money. All else reckons in metres, km/h and rupees. */
import { inUnits, inUnitsPerHour } from '../base/units';
import { CURRENCY, SPEED_THRESHOLD } from '../store/constants';
import { getLabel } from '../store/labels';

/** A figure and its unit, as pages may set the unit apart. */
export type Quantity = readonly [figure: string, unit: string];
export const inWords = (quantity: Quantity): string => quantity.join(' ');

/** Stands for a figure that nobody knows. */
export const UNKNOWN = '–';

export const distance = (metres: number | undefined, decimals = 1): Quantity => [
  metres === undefined ? UNKNOWN : inUnits(metres).toFixed(decimals),
  getLabel('KILOMETERS_TEXT'),
];

export const getFilteredSpeed = (speed: number, decimals = 1): string =>
  speed < SPEED_THRESHOLD
    ? inUnitsPerHour(speed).toFixed(decimals)
    : inUnitsPerHour(SPEED_THRESHOLD).toFixed(0);

export const speed = (kmPerHour: number, decimals = 1): Quantity => [
  getFilteredSpeed(kmPerHour, decimals),
  getLabel('KMPH'),
];

export function getRadiusInMAndKM(metres: number | null | undefined): string {
  if (!metres) return '0.00';
  return metres > 1000
    ? inUnits(metres).toFixed(1) + getLabel('KILOMETERS_TEXT')
    : Math.round(metres) + getLabel('METERS_TEXT');
}

export const getCurrencySymbol = () => CURRENCY;

/** An amount as it is written; where figures stand below each other, the sign keeps its distance. */
export const price = (amount: number | string, gap: '' | ' ' = ''): string =>
  CURRENCY + gap + amount;
