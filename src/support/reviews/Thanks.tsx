import { useEffect, useRef } from 'react';
import type { Popup } from './stages';

/** How long the thanks can be read, in ms. */
const READING = 3000;

/** Takes the popup away after a while. */
export function Thanks({ popup }: { popup: Popup }) {
  const close = useRef(popup.close);
  useEffect(() => {
    const timer = setTimeout(close.current, READING);
    return () => clearTimeout(timer);
  }, []);
  return null;
}
