import { WS_ONLINE } from '../../base/services';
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
    if (!WS_ONLINE) return;
    await upload();
    await uploadRides();
  },
  warning(): string | undefined {
    const active = activeRide();
    const isRecording = active && active.ride.state !== RIDE_STATE.STOPPING;
    return isRecording ? getLabel('LOGOUT_ENDS_RIDE') : undefined;
  },
};

export const waitingRides = {
  warning(): string | undefined {
    const { toSend } = soleRides();
    return toSend ? getLabel('LOGOUT_LOSES_RIDES', toSend) : undefined;
  },
};
