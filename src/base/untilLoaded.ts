/** Milliseconds after which a browser without a network asks again. */
const PAUSE = 1000;

/** Loads a part of the application, as often as it takes. */
export async function untilLoaded<Part>(load: () => Promise<Part>): Promise<Part> {
  try {
    return await load();
  } catch (error) {
    console.warn('A part of the application could not be loaded', error);
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
    return untilLoaded(load);
  }
}
