import { useSyncExternalStore } from 'react';
import { observable } from '../../base/observable';
import type { PhoneBookEntry } from '../contacts/phoneBook';
import type { LOCATION, LocationState } from '../position/locationStates';
import { storage } from '../storage/storage.web';
import type { ColorScheme, Permission, PermissionAnswer } from '../types';
import type { Journey } from './journey';

/**
 * What a browser lacks or would not change on demand. A person sets it in the panel, a test through
 * `window.tarvoHost`; it is kept until changed again. Where an entry is absent the browser answers.
 */
export interface Surroundings {
  platform?: 'ios';
  colorScheme?: ColorScheme;
  offline?: boolean;
  /** What keeps positions from coming. */
  locationState?: Exclude<LocationState, typeof LOCATION.on>;
  journey?: Journey;
  permissions?: Partial<Record<Permission | 'overlay', PermissionAnswer>>;
  pushToken?: string;
  /** A phone book, where the browser has none. */
  contacts?: readonly PhoneBookEntry[];
  bluetooth?: BluetoothState;
}

/** The phone's Bluetooth, which is on and does nothing else if nothing is said. */
export interface BluetoothState {
  isOff?: boolean;
  /** It shares its internet. */
  isSharing?: boolean;
  /** Others find it. */
  isVisible?: boolean;
  name?: string;
}

const KEY = 'surroundings';

const keep = (value: Surroundings) => storage.set(KEY, JSON.stringify(value));

/** What was set before, with the platform that the address asks for. */
function atStart(): Surroundings {
  const kept: Surroundings = JSON.parse(storage.get(KEY) ?? '{}');
  const asked = new URLSearchParams(window.location.search).get('platform');
  if (!asked) return kept;
  const changed = { ...kept, platform: asked === 'ios' ? asked : undefined } as const;
  keep(changed);
  return changed;
}

export const surroundings = observable(atStart());
surroundings.subscribe(() => keep(surroundings.get()));

export const changeSurroundings = (change: Surroundings): void =>
  surroundings.set({ ...surroundings.get(), ...change });

export const useSurroundings = () => useSyncExternalStore(surroundings.subscribe, surroundings.get);
