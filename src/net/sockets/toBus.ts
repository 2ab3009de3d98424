import { EVENT_TYPES, type EventName, type EventPayloads } from '../../base/bus';
import { EE } from '../../base/services';
import type { Shape } from '../../base/shapes';

/** What happens with the data of a server's action; false refuses it. */
export type Action = (data: unknown) => boolean;

/** The bus for payloads that a shape has checked. */
interface Bus {
  emitEvent(event: string, payload: unknown): void;
}

/** Emits an event with the data, if it is what the event promises its listeners. */
export const toBus =
  <Name extends EventName>(name: Name, shape: Shape<EventPayloads[Name][0]>): Action =>
  (data) => {
    if (!shape(data)) return false;
    (EE as Bus).emitEvent(EVENT_TYPES[name], data);
    return true;
  };

/** An event without a payload. */
export const signal =
  (name: 'RIDE_NOT_FOUND' | 'SHARED_RIDE_FETCH_DONE'): Action =>
  () => {
    EE.emitEvent(EVENT_TYPES[name]);
    return true;
  };
