/** The front door of past rides and of shares. */
import './connect';

export { DailyRide } from './DailyRide';
export { Rides } from './Rides';
export { isRunning, runningShares } from './sharing/running';
export { type ShareRequest, TimelineHelper } from './TimelineHelper';
