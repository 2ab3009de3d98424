import type { EventPayloads, EventTable } from '../base/bus';
import { Manager } from '../base/Manager';
import { RDH } from '../base/services';
import { NativeBL } from '../host';
import type { Values } from '../store';

type Answer = EventPayloads['FETCH_IGN_ON_DST'][2];

/** Figures about the past of the user's vehicles. */
export class Stats extends Manager<Stats>() {
  protected override readonly events: EventTable = { FETCH_IGN_ON_DST: this.fetchIgnOnDst };
  /** The vehicle that the figures are about. */
  selVeh?: Values<'Bikes'>;

  setSelVeh(): void {
    this.selVeh = RDH.selVeh;
  }

  /** The metres and seconds that a vehicle has run since a time in epoch seconds. */
  fetchIgnOnDst(vid: number, from: number, callback: Answer): void {
    NativeBL.fetchTimelineData(vid, from, Math.floor(Date.now() / 1000), (rides) => {
      if (!rides) return callback(new Error('Nobody knows how far the vehicle has gone.'));
      const total = { distance: 0, duration: 0 };
      for (const { dst, dur } of rides) {
        total.distance += dst;
        total.duration += dur;
      }
      callback(null, total);
    });
  }
}
