// biome-ignore-all lint/complexity/noThisInStatic: `this` is the manager's own class.
import { type EventTable, listen } from './bus/listen';

class ManagerBase {
  /** What the manager listens to from `init` to `deinit`. */
  protected readonly events: EventTable = {};
  private stopListening?: () => void;

  init(): void {
    this.deinit();
    this.stopListening = listen(this.events, this);
  }

  deinit(): void {
    this.stopListening?.();
    this.stopListening = undefined;
  }
}

/**
 * The base of every manager: one live instance, and one table of the events it answers.
 *
 *     class Fuel extends Manager<Fuel>() {
 *       protected override readonly events: EventTable = { BIKE_SELECTED: this.onVehicle };
 *       onVehicle(...) {}
 *     }
 *
 * A manager with state of its own sets it up in `init` after `super.init()`.
 */
export function Manager<Self>() {
  return class extends ManagerBase {
    /** Absent until `startInstance`; whoever may come earlier asks with `?.`. */
    static instance: Self;

    /** Stops the running instance, if any, and puts a new one in its place. */
    static startInstance(): Self {
      (this.instance as ManagerBase | undefined)?.deinit();
      const manager = new this();
      this.instance = manager as Self;
      manager.init();
      return this.instance;
    }
  };
}
