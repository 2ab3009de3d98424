/*
 * Joins what the tables say of the guard with what the servers have only just confirmed. `start`
 * and `end` send the request, and `hasBegun` and `ended` bridge the time until
 * `STATIC_DATA_FETCHED`. `isBusy` keeps the two from overlapping.
 */
import { useState } from 'react';
import { useEvents } from '../../base/bus';
import { CL, RDH } from '../../base/services';
import { NativeBL, showToast } from '../../host';
import { didWork } from '../../net';
import { getLabel } from '../../store';
import { CUSTOM_ALERT_TYPES, NOTIF_TYPE, SAFE_PARK_TYPES } from '../../store/constants';
import { AlertsBL } from '../triggers/customAlert';
import { isInstant } from '../triggers/rows';
import { useGuard } from '../triggers/useGuard';
import { skipUntil } from '../triggers/windows';
import { useParkingActivation } from './useParkingActivation';

/** What guards the selected vehicle, and how that begins and ends. */
export function useParking(vid: number) {
  const known = useGuard(vid);
  const [isBusy, setBusy] = useState(false);
  const [isStarting, setStarting] = useState(false);
  const [isMoving, setMoving] = useState(false);
  /** The servers have said yes, and their list has yet to come. */
  const [hasBegun, setBegun] = useState(false);
  /** The same for a parking that is over. */
  const [ended, setEnded] = useState<number>();
  // A successful start stays busy until the countdown is over, so `end` does nothing during that
  // time.
  const { begin, ...count } = useParkingActivation(() => setBusy(false));
  useEvents({
    STATIC_DATA_FETCHED() {
      setBegun(false);
      setEnded(undefined);
    },
  });
  // The row of a parking that was just ended may still be in the table, so it is hidden by its
  // `idx`.
  const guard = known?.idx === ended ? undefined : known;
  const vehIdArr = [vid];
  const events = CL.analyticsEvents.button_click;

  const start = async () => {
    CL.logCustom(events.sp_activate_instant);
    if (isBusy) return;
    // For a vehicle on a ride nothing is sent; `isMoving` then stays set until a later start
    // succeeds.
    if (RDH.isRideOngoingMap[vid]) {
      setMoving(true);
      return;
    }
    setBusy(true);
    setStarting(true);
    const answer = await AlertsBL.insertTrigger({
      title: getLabel('INST_SAFE_PARKING'),
      notifTypes: [NOTIF_TYPE.MOTION, NOTIF_TYPE.IGNITION_ON],
      spTyp: SAFE_PARK_TYPES.INSTANT,
      typ: CUSTOM_ALERT_TYPES.SAFE_PARK,
      vehIdArr,
    });
    setStarting(false);
    if (didWork(answer)) {
      setMoving(false);
      setBegun(true);
      begin();
    } else setBusy(false);
  };

  const end = async () => {
    if (isBusy || !guard) return;
    const { idx, ts } = guard;
    const isOnce = isInstant(guard);
    CL.logCustom(isOnce ? events.sp_deactivate_instant : events.sp_deactivate_scheduled);
    setBusy(true);
    // An instant parking is deleted, while a schedule is kept and only skipped for a time.
    const answer = isOnce
      ? await AlertsBL.deleteTrigger({ idx, vehIdArr, typ: CUSTOM_ALERT_TYPES.SAFE_PARK })
      : await AlertsBL.updateSafeParking({ idx, vehIdArr, skipTill: skipUntil(guard) });
    setBusy(false);
    if (!didWork(answer)) return;
    setEnded(idx);
    // The notification's id is `ts` in whole seconds: 5500 ms gives 5.
    if (isOnce) NativeBL.cancelNotifWithId(Math.floor(ts / 1000));
    showToast(getLabel(isOnce ? 'SP_DELETED' : 'DEACTIVATED_SP_TODAY'));
  };

  // While the request or the countdown runs this is false, even if the guard is already in the
  // table.
  const isActive = !isStarting && !count.isCounting && (!!guard || hasBegun);
  return { guard, isActive, isEnding: ended !== undefined, isMoving, start, end, count };
}
