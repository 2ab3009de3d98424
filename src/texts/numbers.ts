/** A number with commas as India sets them: 12,34,567. */
export function getCommaSeperatedVal(value: number): string {
  const [whole = '', ...decimals] = (
    Number.isInteger(value) ? String(value) : value.toFixed(2)
  ).split('.');
  return [whole.replace(/\B(?=(\d{2})*\d{3}$)/g, ','), ...decimals].join('.');
}

export const getSixDigitOdo = (value: number): string => String(Math.trunc(value)).padStart(6, '0');

export function getTimeInMinsAndSecs(ms: number): string {
  if (!Number.isFinite(ms)) return '';
  const seconds = Math.floor(ms / 1000);
  return [Math.floor(seconds / 60), seconds % 60]
    .map((part) => String(part).padStart(2, '0'))
    .join(':');
}

/** How many digits stand before the decimal point. */
export const getDigits = (value: number): number =>
  value < 1 ? 0 : String(Math.floor(value)).length;

/** Rounds to the first digit, or to the digit that `digits` names, counted from the right. */
export function getNearest(value: number, digits = getDigits(value), up = false): number {
  const step = 10 ** (digits - 1);
  return (up ? Math.ceil(value / step) : Math.round(value / step)) * step;
}

export const getColorByPercent = (percent: number): string =>
  percent < 70 ? '#eb5757' : '#27ae60';
