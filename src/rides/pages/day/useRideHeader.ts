import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useLayoutEffect } from 'react';
import { EVENT_TYPES } from '../../../base/bus';
import { EE } from '../../../base/services';
import { useNavigation } from '../../../ui/navigation';

const hideOther = (isHidden?: true) => EE.emitEvent(EVENT_TYPES.HIDE_REC_VIA_HEADER, isHidden);

/** Gives a page about a ride its title. Where phones record rides, a header above it makes way. */
export function useRideHeader(title: string): void {
  const { setOptions } = useNavigation();
  useLayoutEffect(() => setOptions({ title }), [setOptions, title]);
  // Again when a page on top of this one has closed, which brings that header back.
  useFocusEffect(useCallback(() => hideOther(true), []));
  useEffect(() => () => hideOther(), []);
}
