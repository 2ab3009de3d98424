import type { FailureHandlers } from './uncaught';

/** Extensions and other sites run their scripts in the page, too. */
const isOwn = (script: string): boolean =>
  script === '' || script.startsWith(`${window.location.origin}/`);

/** A browser also tells of promises, whoever has made them. */
export function onUncaughtFailure({ onException, onPromise }: FailureHandlers): void {
  window.addEventListener('error', ({ error, filename }) => {
    if (error && isOwn(filename)) onException(error);
  });
  window.addEventListener('unhandledrejection', ({ reason }) => onPromise(reason));
}
