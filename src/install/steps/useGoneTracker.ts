/*
 * Watches the database for the vehicle and tracker with which the page was opened, and shows a
 * dialog that can't be dismissed once that pair no longer exists; its button leads on to adding a
 * vehicle.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { getLabel } from '../../store';
import { selectedVehicle } from '../../store/selected';
import { showDialog } from '../../ui/dialogs';
import { useRows } from '../../ui/hooks';
import { useGoOn } from '../../users';

/** Leads out of an installation whose tracker is gone, as another phone can take it off its vehicle. */
export function useGoneTracker(isInstalling = true): void {
  const isFocused = useIsFocused();
  const goOn = useRef(useGoOn('addVehicle'));
  // Kept from the first render, so that a later change of the selection doesn't move the watch to
  // another pair. Without a tracker `did` is null, and nothing counts as gone.
  const [{ idx, did }] = useState(() => {
    const vehicle = selectedVehicle();
    return { idx: vehicle?.idx ?? 0, did: vehicle?.did ?? null };
  });
  const isThere = useRows('Bikes', 'idx == $0 && did == $1', idx, did).length > 0;
  const isGone = isInstalling && did !== null && !isThere;
  useEffect(() => {
    // A page in the background stays silent until it is focused again.
    if (!isGone || !isFocused) return;
    showDialog({
      body: { text: getLabel('TRACKER_IS_GONE') },
      dismissable: false,
      backPressNoDismiss: true,
      butConfig: {
        mkey: 'TRACKER_IS_GONE',
        buttons: [{ title: getLabel('OK_BUTTON'), positive: true, onPress: goOn.current }],
      },
    });
  }, [isGone, isFocused]);
}
