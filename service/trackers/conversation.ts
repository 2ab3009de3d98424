import type { Neighbour, Tracker } from './Tracker';

/** A phone and a board that are connected over Bluetooth, seen from the board. */
export interface Conversation {
  tracker: Tracker;
  say(line: string): void;
  /** The devices nearby that can be seen. */
  neighbours(): readonly Neighbour[];
  /** The phone and the board are paired from now on. */
  bond(): void;
  now(): number;
}
