import { NativeEventEmitter, NativeModules } from 'react-native';
import { onOwnBluetooth } from './events';
import { radio } from './radio';
import type { BluetoothEvents, BluetoothModule } from './types';

const phones: BluetoothModule | undefined = NativeModules.Bluetooth;

/** The phone's own module comes first. */
export const Bluetooth = phones ?? radio;

const emitter = phones && new NativeEventEmitter(NativeModules.Bluetooth);

/** Hears what the phone's Bluetooth tells, until the returned function is called. */
export function onBluetoothEvent<Name extends keyof BluetoothEvents>(
  name: Name,
  listener: (payload: BluetoothEvents[Name]) => void,
): () => void {
  if (!emitter) return onOwnBluetooth(name, listener);
  const subscription = emitter.addListener(name, listener);
  return () => subscription.remove();
}
