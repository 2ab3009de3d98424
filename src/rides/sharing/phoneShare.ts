import { type EventPayloads, listen } from '../../base/bus';
import { CL, WS, WS_ONLINE } from '../../base/services';
import { EB } from '../../host';
import { goOnWatchingFor, unwatchPhone, watchPhoneFor } from '../../platform/phonePositions';
import { getLabel, Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { hasEnded } from './ended';
import { removeShare } from './rows';
import { phoneShares } from './running';
import { thisConnection } from './tell';

/** A live share that this phone has asked for. */
export interface PhoneShare {
  vid: number;
  /** The live shares of the vehicle that there were before. */
  others?: readonly string[];
  /** Absent as long as nobody knows whether it has begun. */
  tkn?: string;
}

const { PHONE_SHARE, UNTOLD_SHARE_ENDS } = REALM_KEY_VALUE_KEYS;
/** A user who leaves does not wait longer for an answer, in ms. */
const PATIENCE = 4000;
/** Until servers that have not answered are asked again, in ms. */
const PAUSE = 30_000;
let pause: ReturnType<typeof setTimeout> | undefined;

/** The answer to the latest wish is still on its way. */
let isAwaited = false;
/** The connection over which it comes, or never, is still there. */
let isConnected = () => false;
/** The connection is still there over which what has ended was last told, or asked after. */
let isSeenTo = () => false;

const ownShare = () => Realm.getValueFromKeyValue(PHONE_SHARE) || undefined;
const tokensOf = (vid: number) => phoneShares(vid).map(({ tkn }) => tkn);

const untoldEnds = () => Realm.getValueFromKeyValue(UNTOLD_SHARE_ENDS) ?? [];
function keepUntold(isUntold: (share: PhoneShare) => boolean): void {
  const known = untoldEnds();
  const left = known.filter(isUntold);
  if (left.length < known.length) Realm.setKeyValue(UNTOLD_SHARE_ENDS, left);
}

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

/** The servers know an end by its vehicle only: all live shares of it by the user are over then. */
const tellEnd = (vid: number): boolean => WS.sendJson('rideShareOFF', { vid, rid: 0 });

/** This phone is about to ask for a live share. Told later, an earlier end would end this one, too. */
export function beforeWish(vid: number): void {
  if (untoldEnds().some((ended) => ended.vid === vid)) tellEnd(vid);
}

/**
 * This phone has asked for a live share. All phones of the user hear the answer, and any of them can end
 * the share; only this one tells its position.
 */
export function onWish(vid: number): void {
  isAwaited = true;
  isConnected = thisConnection();
  Realm.setKeyValue(PHONE_SHARE, { vid, others: tokensOf(vid) });
}

export function onStart({ vid, tkn }: EventPayloads['RIDE_SHARE_ON'][0]): void {
  const own = ownShare();
  if (!isAwaited || own?.vid !== vid) return;
  // They have heard of earlier ends first; once more, and this share would end.
  keepUntold((ended) => ended.vid !== vid);
  begin({ ...own, tkn });
}

export function onRefusal(): void {
  const own = ownShare();
  if (isAwaited && own) end(own);
}

/**
 * Ends the share of this phone for a vehicle here, whether the servers can be reached or not: that is seen
 * to on each connection until they confirm it. False when this phone shares nothing for the vehicle.
 */
export function stop(vid: number): boolean {
  const own = ownShare();
  if (own?.vid !== vid) return false;
  end(own);
  Realm.setKeyValue(UNTOLD_SHARE_ENDS, [...untoldEnds(), own]);
  isSeenTo = thisConnection();
  if (own.tkn) removeShare(own.tkn);
  return true;
}

/**
 * Tells an end once more, unless the servers know it: another phone may share the vehicle by now. False when
 * they don't say.
 */
async function repeatEnd({ vid, tkn }: PhoneShare): Promise<boolean> {
  const isKnown = tkn ? await hasEnded(tkn) : false;
  if (isKnown) keepUntold((ended) => ended.tkn !== tkn);
  // Meanwhile it may have been confirmed, or told ahead of a new wish.
  const isUntold = untoldEnds().some((ended) => ended.tkn === tkn);
  const isWished = isAwaited && ownShare()?.vid === vid;
  if (isKnown === false && isUntold && !isWished) tellEnd(vid);
  return isKnown !== undefined;
}

async function repeatEnds(): Promise<void> {
  isSeenTo = thisConnection();
  const answers = await Promise.all(untoldEnds().map(repeatEnd));
  if (!answers.includes(false)) return;
  clearTimeout(pause);
  pause = setTimeout(() => isSeenTo() && repeatEnds(), PAUSE);
}

/** Nobody could end what is shared for a vehicle that is gone. */
export function onVehicles(): void {
  const own = ownShare();
  if (own && !Realm.objectForPrimaryKey('Bikes', own.vid) && stop(own.vid)) tellEnd(own.vid);
}

/** The servers have ended shares of a vehicle; none when there was nothing left to end. */
export function onEnd(vid: number, tokens: readonly string[]): void {
  const own = ownShare();
  if (own?.tkn && tokens.includes(own.tkn)) end(own);
  keepUntold(({ vid: ended, tkn }) => {
    const isMeant = !tokens.length || !tkn || tokens.includes(tkn);
    return ended !== vid || !isMeant;
  });
}

/** The same connection may be found to be alive after all. */
export function onConnection(): void {
  if (!isConnected()) isAwaited = false;
  if (WS.isReady && !isSeenTo()) repeatEnds();
}

/** Compares with what the servers list: the share may have begun or ended while this phone heard nothing. */
export function onList(): void {
  // They list it until they have heard of its end.
  for (const { tkn } of untoldEnds()) if (tkn) removeShare(tkn);
  const own = ownShare();
  if (!own || isAwaited) return;
  const tkn = tokensOf(own.vid).find((one) =>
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
    if (!own && !untoldEnds().length) return;
    const repeated = repeatEnds();
    if (own && stop(own.vid)) tellEnd(own.vid);
    if (!WS.isReady) return;
    await new Promise<void>((resolve) => {
      const go = () => {
        stopListening();
        clearTimeout(timer);
        resolve();
      };
      const goWhenDone = () => !untoldEnds().length && go();
      const stopListening = listen({ RIDE_SHARE_OFF: goWhenDone });
      const timer = setTimeout(go, PATIENCE);
      repeated.then(goWhenDone);
    });
  },
  warning() {
    const mayStay = untoldEnds().length > 0 || (ownShare() && !WS_ONLINE);
    return mayStay ? { text: getLabel('LOGOUT_LEAVES_SHARE'), count: 1 } : undefined;
  },
};

/** The phone was told to stop, though its user stays. */
export function restart(): void {
  const own = ownShare();
  if (own?.tkn) begin(own);
}
