import { soleRides, uploadRides } from '../../host';
import { getLabel } from '../../store';
import { RIDE_STATE } from '../../store/constants';
import { stopRecording } from './recording';
import { activeRide } from './rows';
import { upload } from './upload';

/** What the user's rides by phone need while there is still a session. */
export const recordedRides = {
  /** Ends the ride that is being recorded, and brings all that wait to the servers. */
  async settle(): Promise<void> {
    const active = activeRide();
    if (active) await stopRecording(active.ride.vid, active.ride.tag ?? '');
    await upload();
    // The ways go to the servers also without the connection.
    await uploadRides();
  },
  warning() {
    const active = activeRide();
    const isRecording = active && active.ride.state !== RIDE_STATE.STOPPING;
    return isRecording ? { text: getLabel('LOGOUT_ENDS_RIDE'), count: 1 } : undefined;
  },
};

export const waitingRides = {
  warning() {
    const { toSend } = soleRides();
    return toSend ? { text: getLabel('LOGOUT_LOSES_RIDES', toSend), count: toSend } : undefined;
  },
};
