/**
 * The front door of past rides and of shares. Live maps and the fuel log build on it; the screens, which
 * build on those, come in by `pages`.
 */
import './connect';

export { DailyRide } from './DailyRide';
export { ridePictures } from './days/ridePictures';
export { MissingDays } from './MissingDays';
export { rideNeeds } from './needs';
export { phoneVehicle } from './own/phoneVehicle';
export { type ProgressHandle, ProgressLoader } from './ProgressLoader';
export { Rides } from './Rides';
export { confirmShare, namesOf } from './sharing/dialogs';
export { EndsLater } from './sharing/EndsLater';
export { linkOf } from './sharing/links';
export { hasShareEnded, phoneShares, runningShares, sharedWithUser } from './sharing/running';
export { sendLink } from './sharing/sendLink';
export { useAskedShare } from './sharing/useAskedShare';
export { type ShareRequest, TimelineHelper } from './TimelineHelper';
export { useHistoryRefresh } from './useHistoryRefresh';
export { getCaptureInstance } from './video/Capture';
