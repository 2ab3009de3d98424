import type { TextInput } from 'react-native';

/** A phone leaves the caret where it is when a password is shown or hidden. */
export const keepCaret = (_field: TextInput | null): void => {};
