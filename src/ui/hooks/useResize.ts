import { useRef } from 'react';
import type { LayoutChangeEvent, LayoutRectangle } from 'react-native';

type Size = Pick<LayoutRectangle, 'width' | 'height'>;

/**
 * For a view's `onLayout`: hears of each new size. In a browser a page has none while another one lies
 * over it, and then its old one, which is not new.
 */
export function useResize(onResize: (size: Size) => void) {
  const known = useRef<Size>(undefined);
  return ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const { width, height } = layout;
    const isKnown = width === known.current?.width && height === known.current.height;
    if (!height || isKnown) return;
    known.current = { width, height };
    onResize(known.current);
  };
}
