import { EVENT_TYPES, type EventTable } from '../base/bus';
import { Manager } from '../base/Manager';
import { EE } from '../base/services';
import { prepareRidePictures } from './ridePictures';

const tellDone = () => EE.emitEvent(EVENT_TYPES.DAILY_RIDE_DONE);

/** Tells when the days of the vehicles are complete, and keeps their pictures in the theme. */
export class DailyRide extends Manager<DailyRide>() {
  protected override readonly events: EventTable = {
    TIMELINE_JOB_COMPLETED: tellDone,
    EVENT_POOL_DONE: tellDone,
    SWITCHED_THEME: prepareRidePictures,
  };
}
