import type { Account } from '../accounts';
import type { Phone } from '../phones';
import type { World } from '../world';
import type { Field } from './fields';

interface Received<T> {
  world: World;
  account: Account;
  phone: Phone;
  data: T;
}

/** Something a phone says over its socket, and what the servers do then. */
export interface Action<T = unknown> {
  data?: Field<T>;
  receive(received: Received<T>): void;
}

export const action = <T = undefined>(definition: Action<T>) => definition as unknown as Action;
