/** The front door of past rides and of shares. */
import './connect';

export { DailyRide } from './DailyRide';
export { Rides } from './Rides';
export { runningShares, sharedWithUser } from './sharing/running';
export { type ShareRequest, TimelineHelper } from './TimelineHelper';
