export type Listener = (...payload: unknown[]) => void;

/** What Expo's scripts take an object of the phone for: it tells what happens to it. */
export class Emitter {
  private readonly listeners = new Map<string, Set<Listener>>();

  /** A module bears its name. */
  constructor(readonly __expo_module_name__?: string) {}

  addListener(event: string, listener: Listener) {
    const all = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, all.add(listener));
    return { remove: () => void all.delete(listener) };
  }
  removeListener(event: string, listener: Listener) {
    this.listeners.get(event)?.delete(listener);
  }
  removeAllListeners(event: string) {
    this.listeners.delete(event);
  }
  emit(event: string, ...payload: unknown[]) {
    for (const listener of [...(this.listeners.get(event) ?? [])]) listener(...payload);
  }
}
