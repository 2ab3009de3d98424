import { EVENT_TYPES, type EventPayloads, type EventTable } from '../base/bus';
import { Manager } from '../base/Manager';
import { alertDialog, EE } from '../base/services';
import { NativeBL } from '../host';
import { getLoaderInstance } from '../net';
import { getLabel, Realm, syncRows } from '../store';
import { tellServer } from './sharing/tell';

/** The live location of the phone stands in for a ride with this number. */
const LIVE = 0;

const DAY = 86_400;

/** Shares by vehicles without a tracker, whose rides the phone records. */
export class Rides extends Manager<Rides>() {
  protected override readonly events: EventTable = {
    RIDE_SHARE_ON: this.onRideShareRes,
    RIDE_SHARE_OFF: this.onRideStopShareRes,
    RIDE_SHARE_ERROR: this.onRideShareError,
  };

  startRideShare(share: { vid: number; rid: typeof LIVE; uh: string }, isSilent?: boolean): void {
    tellServer('rideShareON', share, isSilent);
  }

  stopRideShare(share: { vid: number; rid: number }, isSilent?: boolean): void {
    tellServer('rideShareOFF', share, isSilent);
  }

  /** Tells the phone how many rides with a picture a vehicle had on a day; the phone asks on. */
  readonly setRideCountCB = (vid: number, dayStart: number): void => {
    if (!vid || !dayStart) return;
    const rides = Realm.objects('Rides').filtered(
      'vid == $0 AND sdt >= $1 AND sdt < $2 AND thumb == true',
      vid,
      dayStart,
      dayStart + DAY,
    );
    NativeBL.setRideCount(vid, dayStart, rides.length, this.setRideCountCB);
  };

  private onRideShareRes(share: EventPayloads['RIDE_SHARE_ON'][0]): void {
    getLoaderInstance().closeLoader();
    const { vid, tkn } = share;
    const rid = Array.isArray(share.rid) ? (share.rid as number[]) : [];
    const live = rid.length === 1 && rid[0] === LIVE;
    const row = { ...share, live, ts: Math.floor(Number(share.ts) / 1000) };
    syncRows('RideShare', [row], { context: 'ride share' });
    EE.emitEvent(EVENT_TYPES.SHARING_STATUS_CHANGED, { vid, rid, share: true, tkn });
  }

  private onRideStopShareRes({ vid, tkns = [] }: EventPayloads['RIDE_SHARE_OFF'][0]): void {
    getLoaderInstance().closeLoader();
    if (!tkns.length) return;
    const rows = tkns.flatMap((tkn) => Realm.objectForPrimaryKey('RideShare', tkn) ?? []);
    const rid = rows.flatMap((row) => row.rid.filter((id): id is number => !!id));
    Realm.write(() => {
      Realm.delete(rows);
      for (const idx of rid) {
        if (Realm.objectForPrimaryKey('Rides', idx))
          Realm.create('Rides', { idx, share: false }, true);
      }
    });
    EE.emitEvent(EVENT_TYPES.SHARING_STATUS_CHANGED, { vid, rid, share: false });
  }

  private onRideShareError({ err = '' }: EventPayloads['RIDE_SHARE_ERROR'][0]): void {
    getLoaderInstance().closeLoader();
    alertDialog({ title: getLabel('NOTE_LABEL'), body: { text: err }, dismissable: false });
  }
}
