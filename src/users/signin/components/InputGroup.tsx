import { StyleSheet } from 'react-native';
import { platform } from '../../../host';
import { getLabel } from '../../../store/labels';
import { TextInput } from '../../../ui/kit';
import { useFocus } from '../../../ui/kit/fieldState';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

interface InputGroupProps {
  value: string;
  setValue: (text: string) => void;
  showError: boolean;
}

/** One field for all the digits of a code, set far apart. Whoever gets its text cuts it to length. */
export function InputGroup({ value, setValue, showError }: InputGroupProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { isFocused, ...focus } = useFocus();
  const color = isFocused ? theme.Primary : theme.TextPrimary;
  return (
    <TextInput
      {...focus}
      accessibilityLabel={getLabel('VERIFICATION_CODE')}
      autoFocus
      autoComplete="one-time-code"
      textContentType="oneTimeCode"
      keyboardType="numeric"
      value={value}
      onChangeText={setValue}
      style={[styles.field, { borderColor: showError ? theme.Error : color }]}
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
