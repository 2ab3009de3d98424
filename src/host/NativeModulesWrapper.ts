import type { EventEmitter } from '../base/bus';
import { onHostEvent } from './events';
import { acknowledge } from './servers';

/**
 * Hands each message of the phone to the application's bus. Start-up creates it before the bus, which
 * is looked up only when a message arrives.
 */
export class NativeModulesWrapper {
  readonly removeListeners: () => void;

  constructor(bus: () => EventEmitter) {
    this.removeListeners = onHostEvent((event, ...payload) => {
      bus().emitEvent(event, ...payload);
      // Notifications that nobody has taken are to come again.
      if (event === 'newnotif' && bus().isHeard(event)) acknowledge(String(payload[0]));
    });
  }
}
