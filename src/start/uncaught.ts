/** What React Native's scripts offer to take over failures that nobody has caught. */
interface ErrorUtils {
  setGlobalHandler(handler: (error: unknown, isFatal?: boolean) => void): void;
}

/** Calls the handler for every failure that nobody has caught. */
export function onUncaughtFailure(handler: (error: unknown) => void): void {
  const { ErrorUtils } = globalThis as { ErrorUtils?: ErrorUtils };
  ErrorUtils?.setGlobalHandler(handler);
}
