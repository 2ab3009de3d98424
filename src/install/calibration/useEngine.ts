import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { type Board, CAL_EVENTS, engineGuide, RECORDING_TYPES } from '../../device';

const { beginAt, goTo, told, STEPS } = engineGuide;

/** The user starts the engine, it is recorded, the user stops it, and that is recorded. */
export type Phase = 'turnOn' | 'recordOn' | 'turnOff' | 'recordOff';

/**
 * Has a tracker learn the voltages of its engine. After a lost link that starts anew, once the user is
 * back on the page.
 */
export function useEngine(board: Board | undefined, isDoneBefore: boolean) {
  const [phase, setPhase] = useState<Phase>(isDoneBefore ? 'recordOff' : 'turnOn');
  const [guide, setGuide] = useState(() => beginAt(STEPS.engineOn));
  /** The tracker knows its engine, whatever becomes of the link then. */
  const [isDone, setDone] = useState(isDoneBefore);
  const isDue = useRef(!isDoneBefore);
  const isLost = !isDone && guide.step === STEPS.lost;
  useEffect(() => {
    if (isLost) isDue.current = true;
  }, [isLost]);

  const begin = useCallback(() => {
    setPhase('turnOn');
    setGuide(beginAt(STEPS.engineOn));
    board?.stopEngineCalibration();
    let isKnown = false;
    board?.initEngineCalibration((...event) => {
      setGuide(told(...event));
      const [name, result, error] = event;
      if (name !== CAL_EVENTS.READY || typeof result !== 'object' || error) return;
      // The result comes again once the tracker has taken it.
      if (isKnown) {
        board.stopEngineCalibration();
        setDone(true);
      }
      isKnown = true;
    });
  }, [board]);
  useFocusEffect(
    useCallback(() => {
      if (isDue.current) begin();
      isDue.current = false;
    }, [begin]),
  );
  useEffect(() => () => board?.stopEngineCalibration(), [board]);

  const record = (next: 'recordOn' | 'recordOff') => {
    const isOn = next === 'recordOn';
    board?.setEngineRecordingType(RECORDING_TYPES[isOn ? 'ENGINE_ON' : 'ENGINE_OFF']);
    const step = isOn ? STEPS.engineOn : STEPS.engineOff;
    setGuide((now) => ({ ...goTo(now, step), isConfirmed: true }));
    setPhase(next);
  };
  return {
    phase,
    guide,
    isLost,
    hasFailed: guide.step === STEPS.failed,
    isDone,
    begin,
    record,
    turnOff: () => setPhase('turnOff'),
    /** What has been recorded is worth nothing: the next visit begins anew. */
    giveUp() {
      isDue.current = true;
    },
  };
}
