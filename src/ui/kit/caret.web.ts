import type { TextInput } from 'react-native';

/** A field that shows or hides its text begins anew at the start: whoever types goes on at the end. */
export function keepCaret(field: TextInput | null): void {
  const input = field as unknown as HTMLInputElement | null;
  if (!input || document.activeElement !== input) return;
  const toEnd = () => input.setSelectionRange(input.value.length, input.value.length);
  toEnd();
  // The browser may put it to the start again with the next frame.
  requestAnimationFrame(toEnd);
}
