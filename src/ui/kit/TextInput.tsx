import { TextInput as PlainTextInput, type TextInputProps } from 'react-native';
import { fixFontStyle } from '../theme/fontStyle';

export type { TextInputProps };

/** The platform's text input in the application's font, without any look of its own. */
export const TextInput = ({
  style,
  ...props
}: TextInputProps & { ref?: React.Ref<PlainTextInput> }) => (
  <PlainTextInput {...props} style={fixFontStyle([{ outlineWidth: 0 }, style])} />
);
