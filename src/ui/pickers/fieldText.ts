import type { PickerType } from './types';

const two = (value: number) => String(value).padStart(2, '0');

/** A date or time of day as a browser's input field writes it, in local time. */
export const toFieldText = (type: PickerType, date: Date): string =>
  type === 'date'
    ? `${String(date.getFullYear()).padStart(4, '0')}-${two(date.getMonth() + 1)}-${two(date.getDate())}`
    : `${two(date.getHours())}:${two(date.getMinutes())}`;

/** The field's text read back; what it does not hold is taken from the other date. */
export function fromFieldText(type: PickerType, text: string, base: Date): Date | undefined {
  const [a, b, c] = text.split(/[-:]/).map(Number);
  if (a === undefined || b === undefined || Number.isNaN(a + b)) return undefined;
  const picked = new Date(base);
  if (type === 'time') picked.setHours(a, b);
  else picked.setFullYear(a, b - 1, c);
  return picked;
}
