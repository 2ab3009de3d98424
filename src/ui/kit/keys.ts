import type { RefObject } from 'react';
import type { View } from 'react-native';

/** The keys that a control may react to, beside Enter, which presses every touchable. */
export type Key =
  ' ' | 'Escape' | 'ArrowUp' | 'ArrowDown' | 'ArrowLeft' | 'ArrowRight' | 'PageUp' | 'PageDown';

/** A phone's system moves the focus and steps through values by itself. */
export const onKeys = (_actions: Partial<Record<Key, () => void>>): object => ({});

export const touchableKeys: object = {};

export const leavesFocus: object = {};

export const focusOn = (_control: RefObject<View | null>): void => {};
