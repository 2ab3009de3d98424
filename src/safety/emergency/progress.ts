import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { isRecord } from '../../base/shapes';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { hasTriggered, markTriggered, resetTriggered, triggerValue } from '../../store/triggers';
import { type Victim, victimIn } from './people';

const KEY = REALM_KEY_VALUE_KEYS.EMERGENCY_IN_PROGRESS;

/** Nobody returns to an emergency that is older, in ms. */
const FRESH = 1_200_000;

/** The user's own call for help. */
export interface OwnCall {
  isVictim: true;
  ts: number;
  /** As the server sent them last. */
  responders?: unknown;
  /** It is not known whether the call has gone out. */
  isUnsure?: true;
  /** The user has neither left nor stopped it: it is still to go out. */
  isWanted?: true;
}

/** Somebody else's call, to which the user was asked to come. */
export interface OtherCall {
  isResponder: true;
  ts: number;
  data: { victim: Victim; isRequestAccepted?: true };
}

/**
 * The emergency that the user is in, as victim or as helper. It outlives its page and a restart. While
 * it is kept, the emergency button leads back to it.
 */
export function emergencyInProgress(): OwnCall | OtherCall | undefined {
  if (!hasTriggered(KEY)) return undefined;
  try {
    const kept: unknown = JSON.parse(triggerValue(KEY));
    if (!isRecord(kept) || typeof kept.ts !== 'number') return undefined;
    if (kept.isVictim === true) return kept as unknown as OwnCall;
    const data = isRecord(kept.data) ? kept.data : {};
    const victim = victimIn(data.victim);
    if (kept.isResponder !== true || !victim) return undefined;
    const accepted = data.isRequestAccepted === true && { isRequestAccepted: true as const };
    return { isResponder: true, ts: kept.ts, data: { victim, ...accepted } };
  } catch {
    return undefined;
  }
}

export const isFresh = ({ ts }: { ts: number }): boolean => Date.now() - ts < FRESH;

const tellButton = (state: 'emergencyOn' | 'emergencyOff') =>
  EE.emitEvent(EVENT_TYPES.SET_SOS_BTN_STATE, state);

function keep(emergency: OwnCall | OtherCall): void {
  markTriggered(KEY, JSON.stringify(emergency));
  tellButton('emergencyOn');
}

export const ownCall = (): OwnCall | undefined => {
  const emergency = emergencyInProgress();
  return emergency && 'isVictim' in emergency ? emergency : undefined;
};

/** The user has called for help not long ago, and has heard of no end. */
export function hasOwnCall(): boolean {
  const call = ownCall();
  return !!call && isFresh(call);
}

export const keepOwnCall = (call: Omit<OwnCall, 'isVictim'>): void =>
  keep({ isVictim: true, ...call });

/** A call begins. Should the application be closed before it is out, the user hears of that. */
export function noteOwnCall(): void {
  const call: OwnCall = { isVictim: true, ts: Date.now(), isUnsure: true, isWanted: true };
  markTriggered(KEY, JSON.stringify(call));
}

export const forgetEmergency = (): void => {
  resetTriggered(KEY);
  tellButton('emergencyOff');
};

/** The own call is over; a request that has come since stays. */
export function forgetOwnCall(): void {
  const emergency = emergencyInProgress();
  if (!emergency || 'isVictim' in emergency) forgetEmergency();
}

let openPages = 0;

/** The user is about to call for help, or looks at the own call. */
export const isCalling = (): boolean => openPages > 0;

/** That begins; the answer ends it. */
export function beginOwnCall(): () => void {
  openPages++;
  return () => {
    openPages--;
  };
}

/** Keeps whom the user is asked to help, unless the user needs help. */
export function keepRequest(data: OtherCall['data']): void {
  if (!hasOwnCall()) keep({ isResponder: true, ts: Date.now(), data });
}

/** The user has nothing more to do with this victim; another emergency stays. */
export function forgetRequest(victimId?: number): void {
  const emergency = emergencyInProgress();
  const isOther = emergency && ('isVictim' in emergency || emergency.data.victim.uid !== victimId);
  if (!isOther) forgetEmergency();
}
