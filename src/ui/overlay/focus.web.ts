import { type RefObject, useEffect, useId, useLayoutEffect, useRef, useState } from 'react';
import type { View } from 'react-native';

const focused = () => document.activeElement as HTMLElement | null;

/** A list of choices is entered at the one that is made, or at its first. */
const entranceOf = (layer: HTMLElement): HTMLElement =>
  layer.querySelector<HTMLElement>('[role=radio][aria-checked=true]') ??
  layer.querySelector<HTMLElement>('[role=menuitem]') ??
  layer;

/** Has a screen reader announce the overlay by its title. */
function nameByTitle(layer: HTMLElement, id: string): void {
  const title = layer.querySelector('h1');
  if (!title) return;
  title.id = id;
  layer.setAttribute('aria-labelledby', id);
}

/**
 * Keeps the keyboard and the screen reader of a browser within the top overlay: all beside it can
 * neither be focused nor read. Escape closes it. An overlay that others have covered gets the
 * focus back where it was, and so does the screen in the end.
 */
export function useHeldFocus(
  layer: RefObject<View | null>,
  isTop: boolean,
  onEscape: () => void,
): void {
  // Read before the content is there, which may take the focus by itself.
  const [opener] = useState(focused);
  const titleId = useId();
  const left = useRef<HTMLElement>(null);
  const before = useRef<HTMLElement>(null);
  // Ends before a page that opens at the same time gives the focus to one of its fields.
  useLayoutEffect(() => {
    const element = layer.current as unknown as HTMLElement | null;
    if (!isTop || !element?.parentElement) return undefined;
    const window = element.parentElement;
    // All of them at each change: another overlay may have come or gone meanwhile.
    const hold = (isHeld: boolean) => {
      for (const one of window.children) (one as HTMLElement).inert = isHeld && one !== element;
    };
    // What can't be focused any more loses the focus with the next frame.
    before.current = focused();
    hold(true);
    return () => hold(false);
  }, [layer, isTop]);
  useEffect(() => {
    const element = layer.current as unknown as HTMLElement | null;
    if (!isTop || !element) return undefined;
    const close = (event: KeyboardEvent) => {
      // A control within may deal with the key itself.
      const press = () => !event.defaultPrevented && onEscape();
      if (event.key === 'Escape') setTimeout(press);
    };
    const holdsFocus = () => element.contains(focused());
    const present = focused() === document.body ? before.current : focused();
    const outside = holdsFocus() ? opener : present;
    element.tabIndex = -1;
    element.style.outline = 'none';
    nameByTitle(element, titleId);
    if (!holdsFocus()) (left.current ?? entranceOf(element)).focus({ preventScroll: true });
    document.addEventListener('keydown', close, true);
    return () => {
      document.removeEventListener('keydown', close, true);
      left.current = holdsFocus() ? focused() : null;
      if (holdsFocus() || focused() === document.body) outside?.focus({ preventScroll: true });
    };
  }, [layer, isTop, onEscape, opener, titleId]);
}
