import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';

/** Whether another page lies over this one. What stands above all pages belongs to none, and is seen. */
export function useIsCovered(): boolean {
  const page = useContext(NavigationContext);
  const subscribe = useCallback(
    (listener: () => void) => {
      const stops = [page?.addListener('focus', listener), page?.addListener('blur', listener)];
      return () => {
        for (const stop of stops) stop?.();
      };
    },
    [page],
  );
  return useSyncExternalStore(subscribe, () => page?.isFocused() === false);
}
