import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../../store/labels';
import { Text, TextInput } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

interface Props {
  /** The address or number that the code has gone to. */
  to: string;
  length: number;
  message: string;
  onChange: (code: string) => void;
}

/** Where the code is typed that proves the new address or number. */
export function CodeEntry({ to, length, message, onChange }: Props) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.entry}>
      <Text style={styles.text}>{getLabel('OTP_SENT_ON_NUM', to)}</Text>
      <TextInput
        autoFocus
        accessibilityLabel={getLabel('ENTER_OTP')}
        placeholder={getLabel('ENTER_OTP')}
        placeholderTextColor={theme.InputPlaceholder}
        keyboardType="numeric"
        autoComplete="one-time-code"
        maxLength={length}
        onChangeText={onChange}
        style={styles.code}
      />
      <Text accessibilityLiveRegion="polite" style={styles.message}>
        {message}
      </Text>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    entry: { gap: 12 },
    text: { ...Typography.m, lineHeight: 20 },
    code: { fontSize: 24, minHeight: 48, textAlign: 'center', color: theme.TextPrimary },
    message: { minHeight: 20, textAlign: 'center', color: theme.Error },
  });
