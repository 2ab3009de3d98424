/*
 * Passes Bluetooth events on within the application: a payload told under a name goes to the
 * listeners that were added under that same name.
 */
import type { BluetoothEvents } from './types';

type Listener<Name extends keyof BluetoothEvents> = (payload: BluetoothEvents[Name]) => void;

const listeners = new Map<string, Set<(payload: never) => void>>();

/** Tells the application something of the Bluetooth, once the running script has ended. */
export function tellBluetooth<Name extends keyof BluetoothEvents>(
  name: Name,
  payload: BluetoothEvents[Name],
): void {
  // Listeners are looked up when the timer fires, so one added right after this call still hears
  // the event.
  setTimeout(() => {
    for (const listener of listeners.get(name) ?? []) (listener as Listener<Name>)(payload);
  }, 0);
}

export function onOwnBluetooth<Name extends keyof BluetoothEvents>(
  name: Name,
  listener: Listener<Name>,
): () => void {
  const others = listeners.get(name) ?? new Set();
  listeners.set(name, others.add(listener));
  return () => others.delete(listener);
}
