import type { Action } from './action';
import type { Operation } from './operation';

/** What the servers do for one feature: operations that are asked for, actions that are told. */
export interface Feature {
  operations?: readonly Operation[];
  actions?: Readonly<Record<string, Action>>;
}
