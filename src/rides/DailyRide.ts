import { EVENT_TYPES, type EventTable } from '../app/bus';
import { Manager } from '../app/Manager';
import { EE } from '../app/services';

/** Tells when the days of the vehicles are complete. */
export class DailyRide extends Manager<DailyRide>() {
  protected override readonly events: EventTable = {
    TIMELINE_JOB_COMPLETED: () => EE.emitEvent(EVENT_TYPES.DAILY_RIDE_DONE),
  };
}
