import type { RefObject } from 'react';
import type { View } from 'react-native';

/** A phone's screen reader keeps to the overlay that says it is modal, or skips all below (`covered.ts`). */
export function useHeldFocus(
  _layer: RefObject<View | null>,
  _isTop: boolean,
  _onEscape: () => void,
): void {}
