/** What React Native's scripts offer to take over failures that nobody has caught. */
interface ErrorUtils {
  setGlobalHandler(handler: (error: unknown, isFatal?: boolean) => void): void;
}

/** Who hears of the failures that nobody has caught. */
export interface FailureHandlers {
  /** One of our own scripts has broken off. */
  onException: (error: unknown) => void;
  /** Nobody has waited for a promise that has failed, and the scripts go on. */
  onPromise: (reason: unknown) => void;
}

/** A phone's scripts keep quiet about promises. */
export function onUncaughtFailure({ onException }: FailureHandlers): void {
  const { ErrorUtils } = globalThis as { ErrorUtils?: ErrorUtils };
  ErrorUtils?.setGlobalHandler(onException);
}
