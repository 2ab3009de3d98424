import { NativeEventEmitter, NativeModules } from 'react-native';
import { hasDrive } from './backup';
import { takeHostEvent } from './events';
import { ownModules } from './ownModules';
import type { HostModules } from './types';

/** The phone's own module of this name where it has one. */
const module = <Name extends keyof HostModules>(name: Name): HostModules[Name] =>
  NativeModules[name] ?? ownModules[name];

export const NativeBL = module('NativeBL');
export const EB = module('EB');
export const Firebase = module('Firebase');
export const RV = module('RV');
export const EventBus = module('EventBus');

/** Whether the phone can keep a backup anywhere. */
export const keepsBackups = Boolean(NativeModules.NativeBL) || hasDrive;

/** The phone's own modules send one event, a list of the bus event's value and its payload. */
if (NativeModules.EB) {
  new NativeEventEmitter(NativeModules.EB).addListener('hostEvent', ([event, payload]) => {
    if (!takeHostEvent(event, payload)) console.warn(`The phone's event "${event}" is of no use`);
  });
}
