import { EE } from '../services';
import type { Listener } from './EventEmitter';
import { EVENT_TYPES, type EventName } from './events';
import type { EventPayloads } from './payloads';

/** Events by name, each with the one listener that takes its payload. */
export type EventTable = {
  readonly [Name in EventName]?: (...payload: EventPayloads[Name]) => unknown;
};

/**
 * Registers a whole table on the bus and returns what removes it again. Methods may stand in the
 * table as they are: they are called on `owner`.
 */
export function listen(table: EventTable, owner?: object): () => void {
  const registered = Object.entries(table).map(([name, listener]) => {
    const event = EVENT_TYPES[name as EventName];
    const bound = listener.bind(owner) as Listener<typeof event>;
    EE.addEventListener(event, bound);
    return [event, bound] as const;
  });
  return () => {
    for (const [event, bound] of registered) EE.removeEventListener(event, bound);
  };
}
