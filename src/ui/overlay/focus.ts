import type { RefObject } from 'react';
import type { View } from 'react-native';

/** On a phone the system keeps its screen reader within the overlay that says it is modal. */
export function useHeldFocus(
  _layer: RefObject<View | null>,
  _isTop: boolean,
  _onEscape: () => void,
): void {}
