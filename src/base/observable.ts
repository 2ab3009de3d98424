/**
 * Holds one value in a closure and tells its subscribers when it is set. Listeners get no argument
 * and read the new value with `get`; subscribing alone doesn't call them.
 */
export interface Observable<Value> {
  get(): Value;
  set(value: Value): void;
  /** The answer withdraws the listener. */
  subscribe(listener: () => void): () => void;
}

export function observable<Value>(value: Value): Observable<Value> {
  // Being a set, it keeps a function that subscribes twice only once, and one withdrawal removes
  // it.
  const listeners = new Set<() => void>();
  let current = value;
  return {
    get: () => current,
    set(next) {
      // Stored before anyone is told, so that a listener calling `get` finds the new value.
      current = next;
      // There is no comparison with the old value, so setting an equal one calls the listeners
      // too. They run synchronously, in the order they subscribed; one that throws keeps the rest
      // from being called, and `set` throws as well.
      for (const listener of listeners) listener();
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => {
        // A listener may withdraw itself while it is being called, since a set allows deletion
        // during iteration.
        listeners.delete(listener);
      };
    },
  };
}
