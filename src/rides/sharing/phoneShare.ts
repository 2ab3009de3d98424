import { type EventPayloads, listen } from '../../base/bus';
import { CL, WS } from '../../base/services';
import { EB } from '../../host';
import { goOnWatchingFor, unwatchPhone, watchPhoneFor } from '../../platform/phonePositions';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';

/** A live share that this phone has asked for. */
export interface PhoneShare {
  vid: number;
  /** When it was asked for, in epoch ms. */
  asked: number;
  /** Absent as long as nobody knows whether it has begun. */
  tkn?: string;
}

const { PHONE_SHARE } = REALM_KEY_VALUE_KEYS;
/** So soon after the wish a share has begun whose answer was lost, in ms; a later one is another phone's. */
const AT_ONCE = 10_000;
/** A user who leaves does not wait longer for an answer, in ms. */
const PATIENCE = 4000;

/** The answer to the latest wish is still on its way. */
let isAwaited = false;

const ownShare = () => Realm.getValueFromKeyValue(PHONE_SHARE) || undefined;

/** The phone tells the servers where it is from now on, in place of a vehicle. */
function begin(share: PhoneShare): void {
  isAwaited = false;
  Realm.setKeyValue(PHONE_SHARE, share);
  watchPhoneFor('sharing');
  EB.sendMessage({ action: 'startLocShare', data: { vid: share.vid } });
  CL.logCustom(CL.analyticsEvents.button_click.startLocationShare);
}

function end({ tkn }: PhoneShare): void {
  isAwaited = false;
  Realm.setKeyValue(PHONE_SHARE, false);
  if (!tkn) return;
  EB.sendMessage({ action: 'stopLocShare' });
  unwatchPhone('sharing');
  CL.logCustom(CL.analyticsEvents.button_click.stopLocationShare);
}

/**
 * This phone has asked for a live share. All phones of the user hear the answer, and any of them can end
 * the share; only this one tells its position.
 */
export function onWish(vid: number): void {
  isAwaited = true;
  Realm.setKeyValue(PHONE_SHARE, { vid, asked: Date.now() });
}

export function onStart({ vid, tkn }: EventPayloads['RIDE_SHARE_ON'][0]): void {
  const own = ownShare();
  if (isAwaited && own?.vid === vid) begin({ ...own, tkn });
}

export function onRefusal(): void {
  const own = ownShare();
  if (isAwaited && own) end(own);
}

export function onEnd(tokens: readonly string[]): void {
  const own = ownShare();
  if (own?.tkn && tokens.includes(own.tkn)) end(own);
}

/** The answer to a wish never comes over another connection than the wish. */
export const onConnection = (): void => {
  isAwaited = false;
};

/** Compares with what the servers list: the share may have begun or ended while this phone heard nothing. */
export function onList(): void {
  const own = ownShare();
  if (!own || isAwaited) return;
  const share = Realm.objects('RideShare')
    .filtered('live == true AND vid == $0', own.vid)
    .toJSON()
    .find(({ tkn, ts }) => (own.tkn ? tkn === own.tkn : Math.abs(ts * 1000 - own.asked) < AT_ONCE));
  if (!share) end(own);
  else if (!own.tkn) begin({ ...own, tkn: share.tkn });
}

/** The phone has gone on telling where it is while the application was closed. */
export function resume(): void {
  if (ownShare()?.tkn) goOnWatchingFor('sharing');
}

/** Its user is about to leave, and nobody may go on looking for them. */
export async function settle(): Promise<void> {
  const own = ownShare();
  if (!own || !WS.sendJson('rideShareOFF', { vid: own.vid, rid: 0 })) return;
  await new Promise<void>((resolve) => {
    const go = () => {
      stop();
      clearTimeout(timer);
      resolve();
    };
    const stop = listen({ RIDE_SHARE_OFF: go });
    const timer = setTimeout(go, PATIENCE);
  });
}

/** The phone was told to stop, though its user stays. */
export function restart(): void {
  const own = ownShare();
  if (own?.tkn) begin(own);
}
