/*
 * Runs two small managers on a fresh bus and counts what reaches them, to pin down how
 * `startInstance`, `init` and `deinit` add and remove listeners.
 */
import { expect, it } from 'vitest';
import { EVENT_TYPES, EventEmitter, type EventTable } from './bus';
import { Manager } from './Manager';
import { EE, provide } from './services';

class Counter extends Manager<Counter>() {
  protected override readonly events: EventTable = {
    MILEAGE_EDITED: this.add,
    LOGOUT_DONE: () => this.deinit(),
  };
  total = 0;

  add(step: number): void {
    this.total += step;
  }
}
class Other extends Manager<Other>() {}

it('has one instance of each manager that listens, until it is stopped or replaced', () => {
  provide({ EE: new EventEmitter() });
  const first = Counter.startInstance();
  Other.startInstance();
  expect(Counter.instance).toBe(first);
  // `init` drops the earlier registration first, so the 2 is added once and not twice.
  first.init();
  EE.emitEvent(EVENT_TYPES.MILEAGE_EDITED, 2);
  expect(first.total).toBe(2);

  // Starting anew stops `first`, which stays at 2 while `second` gets the 3.
  const second = Counter.startInstance();
  EE.emitEvent(EVENT_TYPES.MILEAGE_EDITED, 3);
  expect([first.total, second.total]).toEqual([2, 3]);

  EE.emitEvent(EVENT_TYPES.LOGOUT_DONE);
  EE.emitEvent(EVENT_TYPES.MILEAGE_EDITED, 4);
  expect(second.total).toBe(3);
});
