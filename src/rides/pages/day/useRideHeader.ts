import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { EVENT_TYPES } from '../../../base/bus';
import { EE } from '../../../base/services';
import { useNavigation } from '../../../ui/navigation';

/** Gives a page about a ride its title. Where phones record rides, a header above it makes way. */
export function useRideHeader(
  page: 'RideLog' | 'OneDayRides',
  title: string,
  isByPhone: boolean,
): void {
  const { goBack } = useNavigation();
  // Again when a page on top of this one has closed, which brings that header back.
  useFocusEffect(useCallback(() => EE.emitEvent(EVENT_TYPES.HIDE_REC_VIA_HEADER, true), []));
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each page
  useEffect(() => {
    EE.emitEvent(EVENT_TYPES.ON_NAV_P_TAB_BAR, page, title);
    if (isByPhone) EE.emitEvent(EVENT_TYPES.ON_NAV_BACK, goBack);
    return () => {
      EE.emitEvent(EVENT_TYPES.RESET_P_TAB_BAR_HEADER, page, '');
      EE.emitEvent(EVENT_TYPES.HIDE_REC_VIA_HEADER);
      if (isByPhone) EE.emitEvent(EVENT_TYPES.ON_NAV_BACK);
    };
  }, []);
}
