import { useEffect } from 'react';
import { AppState } from 'react-native';
import { CL } from '../../base/services';

type Event = 'inactive_event_countdown' | 'inactive_event_origin' | 'inactive_event_responder';

/** Notes when the user turns to something else in the middle of an emergency. */
export function useAwayLog(event: Event): void {
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') CL.logCustom(CL.analyticsEvents.button_click[event]);
    });
    return () => subscription.remove();
  }, [event]);
}
