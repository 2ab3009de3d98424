import { type EventPayloads, listen } from '../../base/bus';
import { CL, WS, WS_ONLINE } from '../../base/services';
import { EB } from '../../host';
import { goOnWatchingFor, unwatchPhone, watchPhoneFor } from '../../platform/phonePositions';
import { getLabel, Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';

/** A live share that this phone has asked for. */
export interface PhoneShare {
  vid: number;
  /** The live shares of the vehicle that there were before. */
  others?: readonly string[];
  /** Absent as long as nobody knows whether it has begun. */
  tkn?: string;
}

const { PHONE_SHARE } = REALM_KEY_VALUE_KEYS;
/** A user who leaves does not wait longer for an answer, in ms. */
const PATIENCE = 4000;

/** The answer to the latest wish is still on its way. */
let isAwaited = false;
/** The connection over which it comes, or never. */
let connection: WebSocket | undefined;
/** The servers have not said that the share is over, although they were asked to end it. */
let isStuck = false;

const ownShare = () => Realm.getValueFromKeyValue(PHONE_SHARE) || undefined;
const liveShares = (vid: number) =>
  Realm.objects('RideShare')
    .filtered('live == true AND vid == $0', vid)
    .map(({ tkn }) => tkn);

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
  connection = WS.ws;
  isStuck = false;
  Realm.setKeyValue(PHONE_SHARE, { vid, others: liveShares(vid) });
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

/** The same connection may be found to be alive after all. */
export function onConnection(): void {
  isStuck = false;
  if (!WS.isReady || WS.ws !== connection) isAwaited = false;
}

/** Compares with what the servers list: the share may have begun or ended while this phone heard nothing. */
export function onList(): void {
  const own = ownShare();
  if (!own || isAwaited) return;
  const tkn = liveShares(own.vid).find((one) =>
    own.tkn ? one === own.tkn : !own.others?.includes(one),
  );
  if (!tkn) end(own);
  else if (!own.tkn) begin({ ...own, tkn });
}

/** The phone has gone on telling where it is while the application was closed. */
export function resume(): void {
  if (ownShare()?.tkn) goOnWatchingFor('sharing');
}

/** Its user is about to leave, and nobody may go on looking for them. */
export const leaving = {
  async settle(): Promise<void> {
    const own = ownShare();
    if (!own) return;
    isStuck = true;
    if (!WS.sendJson('rideShareOFF', { vid: own.vid, rid: 0 })) return;
    await new Promise<void>((resolve) => {
      const go = () => {
        stop();
        clearTimeout(timer);
        resolve();
      };
      const stop = listen({
        RIDE_SHARE_OFF({ vid }) {
          if (vid !== own.vid) return;
          isStuck = false;
          go();
        },
      });
      const timer = setTimeout(go, PATIENCE);
    });
  },
  warning() {
    const mayStay = ownShare() && (isStuck || !WS_ONLINE);
    return mayStay ? { text: getLabel('LOGOUT_LEAVES_SHARE'), count: 1 } : undefined;
  },
};

/** The phone was told to stop, though its user stays. */
export function restart(): void {
  const own = ownShare();
  if (own?.tkn) begin(own);
}
