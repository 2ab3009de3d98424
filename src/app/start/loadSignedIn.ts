type SignedIn = typeof import('./signedIn');

/** Milliseconds after which a browser without a network asks again for the scripts. */
const PAUSE = 1000;

/** Missing until somebody has signed in, or the first screen has been there for a while. */
export let signedIn: SignedIn | undefined;

async function load(): Promise<void> {
  while (!signedIn) {
    try {
      signedIn = await import('./signedIn');
    } catch (error) {
      console.warn('A part of the application could not be loaded', error);
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
    }
  }
}

let loading: Promise<void> | undefined;

/** Loads what a signed-in user needs, as often as it takes. */
export function loadSignedIn(): Promise<void> {
  loading ??= load();
  return loading;
}
