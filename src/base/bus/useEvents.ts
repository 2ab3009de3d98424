import { useLayoutEffect, useRef } from 'react';
import type { AnyListener } from './EventEmitter';
import type { EventName } from './events';
import { type EventTable, listen } from './listen';

/**
 * Listens to a table of events while the component is mounted. The listeners may be written in
 * place: those of the latest drawing are called.
 */
export function useEvents(table: EventTable): void {
  const latest = useRef(table);
  useLayoutEffect(() => {
    latest.current = table;
  });

  const names = Object.keys(table).join();
  useLayoutEffect(() => {
    const forward = (name: string): [string, AnyListener] => [
      name,
      (...payload) => (latest.current[name as EventName] as AnyListener | undefined)?.(...payload),
    ];
    return listen(Object.fromEntries(names.split(',').filter(Boolean).map(forward)));
  }, [names]);
}
