import { type RefObject, useEffect, useRef } from 'react';

/** Tells a late answer whether whoever asked is still there. */
export function useOpen(): RefObject<boolean> {
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return isOpen;
}
