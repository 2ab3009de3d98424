/** For so long a phone that is asked where it is may tell where it was before, in ms. */
const SETTLING = 10_000;

/** Whether a position is older than the moment when the phone was asked. */
export function isFromBefore(at: number, begin: number): boolean {
  const now = Date.now();
  // After an hour's correction of the clock everything would be from before for an hour.
  return at < begin && now >= begin && now < begin + SETTLING;
}

/** Positions come in order: one far behind the last one says that the clock was wrong, or has been set back. */
export const isClockBack = (at: number, last: number): boolean => at < last - SETTLING;
