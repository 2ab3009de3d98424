import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { BOARD_ERRORS, type Board, type BoardError, reasonOf } from '../../device';
import { showToast } from '../../host';
import { getLabel } from '../../store';

/** `lost`: the link has ended while the tracker was learning. */
type Phase = 'ready' | 'running' | 'lost' | 'done';

const CALIBRATED = 1;

/**
 * Has a tracker learn how its vehicle stands. A run that had to be given up begins anew once the user is
 * back on the page.
 */
export function useTilt(board: Board | undefined, isDoneBefore: boolean) {
  const [phase, setPhase] = useState<Phase>(isDoneBefore ? 'done' : 'ready');
  const [percent, setPercent] = useState(0);
  /** The run that counts; what others still report is dropped. */
  const run = useRef<object>(undefined);
  const isDue = useRef(false);

  useEffect(
    () => () => {
      run.current = undefined;
    },
    [],
  );
  useEffect(() => {
    if (isDoneBefore) return;
    board?.getCalibration((error, flag) => {
      if (error || Number(flag) !== CALIBRATED) return;
      setPhase((now) => (now === 'ready' ? 'done' : now));
    });
  }, [board, isDoneBefore]);

  const start = useCallback(() => {
    if (!board) return;
    const own = {};
    run.current = own;
    const end = (next: Phase) => {
      run.current = undefined;
      setPhase(next);
    };
    const fail = (error: BoardError) => {
      if (error === BOARD_ERRORS.calibrated) {
        showToast(getLabel('ALREADY_CALIBRATED'));
        return end('done');
      }
      if (!board.btInstance.isConnected) return end('lost');
      end('ready');
      showToast(reasonOf(error));
    };
    setPhase('running');
    setPercent(0);
    board.tiltCalib((error, report) => {
      if (run.current !== own) return;
      if (error) fail(error);
      else if (Number(report) === CALIBRATED) end('done');
      else if (typeof report === 'object') {
        setPercent(Math.round((report.currCounter / report.totalCounter) * 100));
      }
    });
  }, [board]);

  useFocusEffect(
    useCallback(() => {
      if (isDue.current) start();
      isDue.current = false;
    }, [start]),
  );

  return {
    phase,
    percent: phase === 'done' ? 100 : percent,
    start,
    /** Before the user connects anew: whatever was under way is worth nothing. */
    giveUp() {
      isDue.current = phase === 'running' || phase === 'lost';
      run.current = undefined;
      board?.disconnectBt();
    },
  };
}
