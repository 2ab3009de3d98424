import type { TextInputProps } from 'react-native';

/** A phone reports by itself when a text has been edited. */
export const withEndEditing = (props: TextInputProps): TextInputProps => props;
