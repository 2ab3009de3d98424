import { EVENT_TYPES, type EventType } from './events';
import type { PayloadOf } from './payloads';

/** A listener of one event; what it returns reaches only `emitEventWithCallback`. */
export type Listener<Type extends EventType> = (...payload: PayloadOf<Type>) => unknown;

export type AnyListener = (...payload: unknown[]) => unknown;

const NO_LISTENERS: readonly AnyListener[] = [];

/** Shows in a report who called the bus. */
const caller = () => new Error('called from').stack;

/**
 * The bus between managers, screens and services. Delivery is synchronous and in the order of
 * registration.
 */
export class EventEmitter {
  readonly EVENT_TYPES = EVENT_TYPES;

  /** The lists are replaced, never changed, so that an emission can walk one without a copy. */
  private readonly listeners = new Map<EventType, readonly AnyListener[]>();

  addEventListener<Type extends EventType>(event: Type, listener: Listener<Type>): void {
    if (event === undefined) {
      console.error('Trying to listen on undefined event in addEventListener', listener, caller());
      return;
    }
    if (listener === undefined) {
      console.error('Received undefined function in addEventListener ', event, caller());
      return;
    }
    const current = this.listeners.get(event) ?? NO_LISTENERS;
    if (typeof listener !== 'function' || current.includes(listener as AnyListener)) return;
    this.listeners.set(event, [...current, listener as AnyListener]);
  }

  removeEventListener<Type extends EventType>(event: Type, listener: Listener<Type>): void {
    const current = this.listeners.get(event);
    if (!current?.includes(listener as AnyListener)) return;
    this.listeners.set(
      event,
      current.filter((other) => other !== listener),
    );
  }

  removeAllListeners(event: EventType): void {
    this.listeners.delete(event);
  }

  isHeard(event: EventType): boolean {
    return Boolean(this.listeners.get(event)?.length);
  }

  emitEvent<Type extends EventType>(event: Type, ...payload: PayloadOf<Type>): void {
    this.deliver(event, payload);
  }

  /** Hands each listener's answer to `callback` before the next listener runs. */
  emitEventWithCallback<Type extends EventType>(
    event: Type,
    callback: (answer: unknown) => void,
    ...payload: PayloadOf<Type>
  ): void {
    this.deliver(event, payload, callback);
  }

  private deliver(event: EventType, payload: unknown[], callback?: (answer: unknown) => void) {
    if (event === undefined) {
      console.error('Trying to emit undefined event', event, caller());
      return;
    }
    const snapshot = this.listeners.get(event);
    if (!snapshot) return;
    for (const listener of snapshot) {
      const current = this.listeners.get(event);
      if (current !== snapshot && !current?.includes(listener)) continue;
      const answer = listener(...payload);
      callback?.(answer);
    }
  }
}
