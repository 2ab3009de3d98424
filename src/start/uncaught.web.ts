/** Calls the handler for every failure that nobody has caught, promises' included. */
export function onUncaughtFailure(handler: (error: unknown) => void): void {
  window.addEventListener('error', ({ error }) => error && handler(error));
  window.addEventListener('unhandledrejection', ({ reason }) => handler(reason));
}
