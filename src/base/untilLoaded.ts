/** Milliseconds after which a browser without a network asks again. */
const PAUSE = 1000;

/** So the bundler calls a script that did not come; what a script throws has other names. */
const isAbsentScript = (error: unknown): boolean =>
  error instanceof Error && error.name === 'AsyncRequireError';

/**
 * Loads a part of the application, as often as it takes for its file to come. A part that has come
 * and fails would fail again, so the caller hears of it. A part should import little of the rest: what
 * two parts share the builder has every first page load.
 */
export async function untilLoaded<Part>(
  load: () => Promise<Part>,
  didNotCome: (error: unknown) => boolean = isAbsentScript,
): Promise<Part> {
  try {
    return await load();
  } catch (error) {
    if (!didNotCome(error)) throw error;
    console.warn('A part of the application could not be loaded', error);
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
    return untilLoaded(load, didNotCome);
  }
}
