import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { onBackKey } from './backKey';

/**
 * Gives a page, or a panel on it, the phone's back key as long as the page is in front: another page may
 * lie above, or another tab may be shown. The handler answers whether it has dealt with the press.
 */
export function useBackKey(handler: () => boolean, isWanted = true): void {
  const { isFocused } = useNavigation();
  const latest = useRef(handler);
  latest.current = handler;
  // Before the dialogs that have waited for the start: the newest is asked first.
  useLayoutEffect(
    () => (isWanted ? onBackKey(() => isFocused() && latest.current()) : undefined),
    [isWanted, isFocused],
  );
}
