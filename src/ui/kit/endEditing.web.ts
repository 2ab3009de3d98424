import type { TextInputProps } from 'react-native';

type EndEditingEvent = Parameters<NonNullable<TextInputProps['onEndEditing']>>[0];

/** In a browser the editing of a text ends when its field loses the focus. */
export const withEndEditing = ({
  onBlur,
  onEndEditing,
  ...props
}: TextInputProps): TextInputProps => ({
  ...props,
  onBlur(event) {
    onBlur?.(event);
    // The event brings the text along.
    onEndEditing?.(event as unknown as EndEditingEvent);
  },
});
