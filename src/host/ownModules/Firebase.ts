import type { FirebaseModule } from '../types';
import { unavailable } from '../unavailable';

const notCounted = () => unavailable('send analytics');

/** Nobody collects reports here: what has failed goes to the log, what is only counted is dropped. */
export const Firebase: FirebaseModule = {
  log: (line) => console.log(line),
  recordException: ({ message, frames }) =>
    console.error([message, ...frames.map(({ fn, file }) => `    at ${fn} (${file})`)].join('\n')),
  logEvent: notCounted,
  setCurrentScreen: notCounted,
  logLogin: notCounted,
  logSignup: notCounted,
  logCheckout: notCounted,
  setUserId: notCounted,
  setUserProperty: notCounted,
  setUserProperties: notCounted,
  setDefaultParameters: notCounted,
};
