import { TextInput as PlainTextInput, type TextInputProps } from 'react-native';
import { fixFontStyle } from '../theme/fontStyle';
import { withEndEditing } from './endEditing';

/** Fields show by their border where the cursor is; Chromium would draw a ring over it. */
const NO_RING = { outlineWidth: 0, outlineStyle: 'solid' } as const;

/** The platform's text input in the application's font, without any look of its own. */
export const TextInput = ({
  style,
  ...props
}: TextInputProps & { ref?: React.Ref<PlainTextInput> }) => (
  <PlainTextInput {...withEndEditing(props)} style={fixFontStyle([NO_RING, style])} />
);
