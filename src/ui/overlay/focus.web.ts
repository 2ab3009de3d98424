import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';
import { pressBackKey } from './backKey';

/**
 * Keeps the keyboard and the screen reader of a browser within the top overlay: all beside it can
 * neither be focused nor read. Escape is the back key, and in the end the focus returns.
 */
export function useHeldFocus(layer: RefObject<View | null>, isTop: boolean): void {
  useEffect(() => {
    const element = layer.current as unknown as HTMLElement | null;
    if (!isTop || !element?.parentElement) return undefined;
    const before = document.activeElement as HTMLElement | null;
    const others = [...element.parentElement.children].filter(
      (other): other is HTMLElement => other !== element && !(other as HTMLElement).inert,
    );
    for (const other of others) other.inert = true;
    const close = (event: KeyboardEvent) => {
      if (event.key === 'Escape') pressBackKey();
    };
    element.tabIndex = -1;
    element.style.outline = 'none';
    element.focus();
    element.addEventListener('keydown', close);
    return () => {
      element.removeEventListener('keydown', close);
      for (const other of others) other.inert = false;
      before?.focus();
    };
  }, [layer, isTop]);
}
