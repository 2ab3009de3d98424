export type Meridiem = 'AM' | 'PM';

/** A time on the 12-hour dial. */
export interface TimeOfDay {
  hr: number;
  min: number;
  mer: Meridiem;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** The time as milliseconds since today's midnight and as a text such as "05:30 PM". */
export function timeOfDay({ hr, min, mer }: TimeOfDay): { ms: number; text: string } {
  const hours = (hr % 12) + (mer === 'PM' ? 12 : 0);
  const midnight = new Date().setHours(0, 0, 0, 0);
  const ms = new Date(midnight).setHours(hours, min) - midnight;
  return { ms, text: `${twoDigits(hr)}:${twoDigits(min)} ${mer}` };
}
