import { useRef } from 'react';
import { CL } from '../base/services';

/** For a list that tells analytics when somebody has scrolled through it. */
export function useFlingLog(event: string) {
  const isScrolling = useRef(false);
  return {
    scrollEventThrottle: 100,
    onScroll: () => {
      isScrolling.current = true;
    },
    onMomentumScrollEnd: () => {
      if (isScrolling.current) CL.logCustom(event);
      isScrolling.current = false;
    },
  };
}
