/** So long a wish to lock or unlock the engine holds, in ms. Later the vehicle may be on the road. */
const HOLDS = 20_000;

/** Whether a wish still holds, by the clock: timers stand still while the phone sleeps. */
export function isTimely(wishedAt: number): boolean {
  const age = Date.now() - wishedAt;
  return age >= 0 && age < HOLDS;
}
