import { useEffect, useRef } from 'react';
import { selectedVehicle } from '../../store/selected';
import type { StepPage } from '../../store/trackers';
import { useNavigation } from '../../ui/navigation';
import { useGoOn } from '../../users';
import { Devices } from '../../vehicles';
import { selectedFitting, storedStep } from './fitting';
import { type RecordingPage, wayFrom } from './path';

type Next = ReturnType<typeof wayFrom>['next'];

/** Opens a page of the installation in place of the one that is shown. */
export function useLead(from: string) {
  const { replace, reset } = useNavigation();
  const end = useGoOn(from);
  return (next: Next | 'SimActivation') => {
    if (next === 'end') return end();
    // An installation that is complete has nothing to go back to.
    if (next === 'DeviceInstalled') return reset(next);
    if (next === 'SimActivation') return reset(next, { vehicle: selectedVehicle()!.toJSON() });
    replace(next as StepPage);
  };
}

/**
 * Ends the step that a page guides through: tells the server, says what it refuses, notes how far the
 * installation is, and leads on; `leave` can do that in its own way.
 */
export function useStep(page: RecordingPage) {
  const { isFocused } = useNavigation();
  const lead = useLead(page);
  const finish = async (leave: (next: Next) => void = lead): Promise<void> => {
    const vid = selectedVehicle()?.idx;
    if (!vid) return;
    const step = storedStep() ?? 0;
    const { stage, calibSkipTyp, next } = wayFrom(page, step, selectedFitting());
    // A step that is only looked at again takes nothing back.
    const isNoted =
      !stage ||
      step > stage ||
      (await Devices.instance.updateInstallationStage(vid, stage, { calibSkipTyp }));
    // The user may have gone over to another vehicle meanwhile.
    if (isNoted && isFocused() && selectedVehicle()?.idx === vid) leave(next);
  };
  return { finish, lead };
}

/** Before anything is fitted, the SIM card has to work: whoever left that open is led back to it. */
export function useSimFirst(from: string): void {
  const lead = useRef(useLead(from));
  useEffect(() => {
    if (storedStep() === 1) lead.current('SimActivation');
  }, []);
}
