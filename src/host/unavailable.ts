const told = new Set<string>();

/** Says in the log, once, what the application has asked for and this device cannot do. */
export function unavailable(request: string): void {
  if (told.has(request)) return;
  told.add(request);
  console.warn(`This device can't ${request}.`);
}
