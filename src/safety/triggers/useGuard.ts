import { useEffect } from 'react';
import { CUSTOM_ALERT_TYPES } from '../../store/constants';
import { useTables } from '../../ui/hooks';
import { AlertsBL } from './customAlert';
import { getActiveSafeParking } from './rows';
import { useMinute } from './useMinute';

/** The safe parking that guards a vehicle now; the component is drawn again whenever that changes. */
export function useGuard(vid = 0) {
  useTables('Triggers');
  useMinute();
  const { active, replaced } = getActiveSafeParking(vid);
  const outdated = replaced.map(({ idx }) => idx).join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the numbers stand for the parkings
  useEffect(() => {
    // Should it fail, the next page that looks asks again.
    for (const { idx, vids } of replaced) {
      AlertsBL.deleteTrigger({ idx, vehIdArr: vids, typ: CUSTOM_ALERT_TYPES.SAFE_PARK });
    }
  }, [outdated]);
  return active;
}
