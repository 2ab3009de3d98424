import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { flag, number, record, type Shape, text } from '../../base/shapes';
import { AppConfig } from '../../host/config';
import { isDecided, type Outcome, request, wordsOf } from '../../net';
import { Realm } from '../../store';
import { currentUser } from '../../store/selected';
import type { Place } from './people';

const pathOf = (name: string) => `/gl/users/sos/${name}`;

const post = <T = unknown>(name: string, body: object = {}, shape?: Shape<T>) =>
  request<T>({
    method: 'POST',
    path: pathOf(name),
    body,
    context: `bl/emergencyAlert::${name}`,
    shape,
  });
const get = <T>(name: string, shape: Shape<T>) =>
  request<T>({ path: pathOf(name), context: `bl/emergencyAlert::${name}`, shape });

/** Calls for help: whoever is near is asked to come. */
export function sendAlert(coord: Place) {
  const { fn, ln, cmob } = currentUser() ?? {};
  return post('sendAlert', { coord, uuid: AppConfig.uuid, fn, ln: ln ?? undefined, cmob });
}

export const updateMobileLocation = (coord: Place) =>
  post('updateMobileLocation', { coord, uuid: AppConfig.uuid });

/** Ends the user's own call while nobody is coming … */
export const cancelAlert = () => post('cancelAlert');
/** … and once somebody has come. */
export const closeAlert = () => post('closeAlert');

/** Whether the call of this user is still on. */
export const isEmergencyActive = (uid: number) => post('isEmergencyActive', { uid }, flag);

export const refuseResponder = (responderId: number) => post('refuseResponder', { responderId });

/** `uid` is who rates. */
export const addRatings = (body: { rating: number; comment?: string; uid?: number }) =>
  post('addRatings', body);

export const acceptRequest = (victimId: number) => post('acceptRequest', { victimId });

/** Also the names under which they wait for a connection. */
export const REJECT_PATH = pathOf('rejectRequest');
export const ABORT_PATH = pathOf('abortRequest');

/** The user does not come … */
export const rejectRequest = (victimId: number) => post('rejectRequest', { victimId });
/** … or no longer, after having accepted. */
export const abortRequest = (victimId: number) => post('abortRequest', { victimId });

/** How many seconds the user has to think better of it. */
export const getCountDownTime = () => get('getCountDownTime', record({ remainingTime: number }));

export const getSosTermsUrl = () => get('getSosTermsUrl', text);

/** Switches the help on or off: to the other state, or with `force` to the one that is wanted. */
export async function toggleEmergencyFeature({
  force = false,
  isSosOff = false,
} = {}): Promise<Outcome<{ isSosOff: boolean }>> {
  const body = force ? { force, isSosOff } : {};
  const outcome = await post('toggleEmergencyFeature', body, record({ isSosOff: flag }));
  const user = currentUser();
  if (outcome.ok && user) {
    Realm.write(() => {
      user.isSosOff = outcome.data.isSosOff;
    });
    EE.emitEvent(EVENT_TYPES.SET_SOS_STATE, outcome.data.isSosOff);
  }
  return outcome;
}

/**
 * A refusal is the server's word. A lost connection, a garbled answer, a server in trouble or an error
 * without a word says nothing at all.
 */
export const isRefused = (outcome: Outcome<unknown>): boolean =>
  !outcome.ok && isDecided(outcome) && !!wordsOf(outcome.data);
