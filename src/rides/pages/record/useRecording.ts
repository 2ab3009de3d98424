import { useRef, useState } from 'react';
import { EVENT_TYPES, useEvents } from '../../../base/bus';
import { CL, EE } from '../../../base/services';
import { getLabel, Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS, RIDE_STATE, RIDE_TYPE } from '../../../store/constants';
import { useTables } from '../../../ui/hooks';
import { startRecording, stopRecording } from '../../own/recording';
import { type ActiveRide, activeRide, LEAST_POINTS } from '../../own/rows';
import { openRideLabelModal } from '../label/openRideLabelModal';
import { getCheckInstance } from './CommonChecks';
import { askMode, askToStop, type Mode, note, showIosNotice, tellOtherVehicle } from './dialogs';
import { averageOf, type Totals, withNewer } from './figures';
import type { RecordState } from './RecordButton';

/** The ride as it is over with what the phone has told of it until now. */
function endedWith({ ride, type: typ }: ActiveRide, totals: Totals | undefined) {
  const { idx, vid, sdt, ec } = ride;
  if (!totals) return { idx, vid, typ, ec: ec ?? 0 };
  const { dur, dst, tps } = totals;
  const edt = sdt ? sdt + dur : undefined;
  return { idx, vid, typ, ec: totals.ec, dur, dst, tps, avs: averageOf(totals), edt };
}

const stateOf = (active: ActiveRide | undefined, work: RecordState | undefined): RecordState => {
  if (work) return work;
  if (!active) return 'idle';
  return active.ride.state === RIDE_STATE.STOPPING ? 'unconfirmed' : 'recording';
};

/** The ride that the phone records for a vehicle, and what a press of the button does about it. */
export function useRecording(vid: number | undefined) {
  useTables('Rides', 'LocalRides');
  const active = vid === undefined ? undefined : activeRide(vid);
  const [work, setWork] = useState<RecordState>();
  /** One thing at a time, also while the user is asked. */
  const isBusy = useRef(false);
  const mode = useRef<Mode>({ type: RIDE_TYPE.ONLINE, asksAgain: true });
  const totals = useRef<Totals>(undefined);
  const events = CL.analyticsEvents.button_click;

  const during = async (state: RecordState | undefined, act: () => Promise<void>) => {
    if (isBusy.current) return;
    isBusy.current = true;
    setWork(state);
    try {
      await act();
    } finally {
      isBusy.current = false;
      setWork(undefined);
    }
  };

  const begin = (type: ActiveRide['type']) =>
    during('starting', async () => {
      if (vid === undefined) return;
      totals.current = undefined;
      if (!(await startRecording({ vid, type }))) return;
      CL.logCustom(events.ride_start_online + (type === RIDE_TYPE.ONLINE));
      showIosNotice();
    });
  /** One ride at a time; a refused one changes nothing that is kept. */
  const isFree = () => {
    if (!activeRide()) return true;
    note(getLabel('RIDE_RUNNING_FROM_MBL'));
    return false;
  };
  const beginAsChosen = () => {
    const { type, asksAgain } = mode.current;
    if (!isFree()) return;
    if (!asksAgain) Realm.setKeyValue(REALM_KEY_VALUE_KEYS.SELECTED_RIDE_TYPE, type);
    begin(type);
  };
  const start = async () => {
    let isPermitted = false;
    // The map hears of it, too, and follows the phone from now on.
    await during(undefined, () =>
      getCheckInstance().enableLoc((isUsable) => {
        isPermitted = isUsable;
      }, getLabel('RIDE_RECORDING')),
    );
    if (!isPermitted) return;
    CL.logCustom(events.start_ride);
    const kept = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.SELECTED_RIDE_TYPE);
    if (kept === RIDE_TYPE.ONLINE || kept === RIDE_TYPE.OFFLINE) {
      if (isFree()) begin(kept);
      return;
    }
    mode.current = { ...mode.current, asksAgain: true };
    const change = (next: Mode) => {
      mode.current = next;
    };
    askMode(mode.current, change, beginAsChosen);
  };
  const stop = (label: string) =>
    during('stopping', async () => {
      if (vid === undefined) return;
      const outcome = await stopRecording(vid, label);
      if (!outcome.isStopped) note(outcome.text);
      else if (outcome.isGone) note(getLabel('RIDE_WITHOUT_WAY'));
    });

  const press = () => {
    if (isBusy.current) return;
    if (!active) {
      start();
      return;
    }
    CL.logCustom(events.stop_ride);
    // The phone has stopped already, and knows the label.
    if (active.ride.state === RIDE_STATE.STOPPING) stop(active.ride.tag ?? '');
    else openRideLabelModal(stop);
  };

  useEvents({
    USER_RIDE_HIST(newer) {
      if (newer.vid === vid) totals.current = withNewer(totals.current, newer);
    },
    // The phone has ended the ride by itself, and still knows what there was of it.
    STOPPED_LIVE_RIDES({ vid: stopped }) {
      const ended = stopped === vid && activeRide(vid)?.ride;
      if (ended && ended.state !== RIDE_STATE.STOPPING) stop(ended.tag ?? '');
    },
    INVALID_NR_OP({ cstate, rstate, isFull }) {
      if (isFull) {
        note(getLabel('NO_ROOM_FOR_RIDE'));
        return;
      }
      if (cstate && rstate) {
        tellOtherVehicle();
        return;
      }
      const ended = active && endedWith(active, totals.current);
      askToStop({
        isKnown: !!activeRide(),
        hasWay: (totals.current?.ec ?? 0) >= LEAST_POINTS,
        onStop: () => ended && EE.emitEvent(EVENT_TYPES.STOP_DONE, ended),
      });
    },
  });
  return { active, state: stateOf(active, work), press };
}
