import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { platform } from '../../../host';
import { getLabel } from '../../../store/labels';
import { codeIn } from '../../../texts/validation';
import { TextInput } from '../../../ui/kit';
import { useFocus } from '../../../ui/kit/fieldState';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

/** How many digits a one-time code has. */
export const CODE_LENGTH = 6;

interface InputGroupProps {
  value: string;
  /** Gets the digits alone, however a code was pasted. */
  setValue: (code: string) => void;
  showError: boolean;
  style?: StyleProp<TextStyle>;
}

/** One field for all the digits of a code, set far apart. */
export function InputGroup({ value, setValue, showError, style }: InputGroupProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { isFocused, ...focus } = useFocus();
  const color = isFocused ? theme.Primary : theme.TextPrimary;
  return (
    <TextInput
      {...focus}
      accessibilityLabel={getLabel('VERIFICATION_CODE')}
      autoFocus
      // Larger digits would not all fit in.
      allowFontScaling={false}
      autoComplete="one-time-code"
      textContentType="oneTimeCode"
      keyboardType="numeric"
      value={value}
      onChangeText={(text) => setValue(codeIn(text, CODE_LENGTH))}
      style={[styles.field, { borderColor: showError ? theme.Error : color }, style]}
    />
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    field: {
      ...Typography.xl,
      width: 256,
      height: 48,
      alignSelf: 'center',
      letterSpacing: 28,
      paddingLeft: 20,
      color: theme.TextPrimary,
      borderBottomWidth: 2,
      borderStyle: platform.isAndroid ? 'dashed' : 'solid',
    },
  });
