import { useState } from 'react';
import type { ThemePalette } from '../theme';

interface FieldState {
  isFocused: boolean;
  isError?: boolean;
  isFilled?: boolean;
}

/** The border of a text field: what matters most about its state decides. */
export function borderColor(theme: ThemePalette, { isFocused, isError, isFilled }: FieldState) {
  if (isFocused) return theme.Primary;
  if (isError) return theme.Error;
  return isFilled ? theme.FilledInputStroke : theme.UnfilledInputStroke;
}

/** Follows the focus of a field and tells the caller of it. */
export function useFocus(onFocus?: () => void, onBlur?: () => void) {
  const [isFocused, setFocused] = useState(false);
  return {
    isFocused,
    onFocus: () => {
      onFocus?.();
      setFocused(true);
    },
    onBlur: () => {
      setFocused(false);
      onBlur?.();
    },
  };
}
