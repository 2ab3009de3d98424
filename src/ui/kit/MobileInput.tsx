import { useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { getLabel } from '../../store/labels';
import { Conventions, type ThemePalette, Typography, useTheme } from '../theme';
import { borderColor, useFocus } from './fieldState';
import { Text } from './Text';
import { TextInput } from './TextInput';

const DIGITS = 10;

/** The country code before a number, or the zero that stands for it within the country. */
const CODE = /^\+91|^(?:0|(?:00)?91)(?=\d{10}$)/;

/** A text as the field holds it: of a number that was pasted or filled in with its code, the rest. */
function withoutCode(text: string, longest: number): string {
  if (text.length <= longest && !/^\s*\+91/.test(text)) return text;
  return text.replace(/[^\d+]/g, '').replace(CODE, '');
}

interface MobileInputProps {
  value?: string;
  onChange?: (text: string) => void;
  /** The number without blanks when it has ten digits, else null. */
  onEndEditing?: (number: string | null) => void;
  onFocus?: () => void;
  onSubmitEditing?: TextInputProps['onSubmitEditing'];
  /** A message of the caller's, which takes the place of the field's own. */
  error?: string;
  /** Neither label nor error line. */
  noLabel?: boolean;
  placeholder?: string;
  autoFocus?: boolean;
  maxLength?: number;
  containerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
}

/** A ten-digit mobile number behind the prefix of India. */
export function MobileInput({
  value,
  onChange,
  onEndEditing,
  onFocus,
  onSubmitEditing,
  error,
  noLabel = false,
  placeholder = getLabel('ENTER_MOBILE_NO'),
  autoFocus,
  maxLength = DIGITS,
  containerStyle,
  inputStyle,
}: MobileInputProps) {
  const { theme, styles } = useTheme(makeStyles);
  const [typed, setTyped] = useState('');
  const held = value ?? typed;
  const [isWrong, setWrong] = useState(false);
  const [isFilled, setFilled] = useState(false);
  const { isFocused, ...focus } = useFocus(() => {
    onFocus?.();
    setWrong(false);
  });
  // The platform would cut a number at its full length before its code is off.
  const change = (text: string) => {
    const next = withoutCode(text, maxLength);
    if (next.length > maxLength) return;
    setTyped(next);
    onChange?.(next);
  };
  const end = (text: string) => {
    if (!onEndEditing) return;
    const number = text.replace(/\s/g, '');
    const isWhole = number.length === DIGITS;
    setWrong(number !== '' && !isWhole);
    if (isWhole || number === '') setFilled(isWhole);
    onEndEditing(isWhole ? number : null);
  };
  const border = {
    borderColor: borderColor(theme, { isFocused, isError: isWrong || !!error, isFilled }),
  };
  const message = error || (isWrong ? getLabel('INCORRECT_NUMBER_MSG') : '');
  return (
    <View style={containerStyle}>
      {!noLabel && <Text style={styles.label}>{getLabel('MBL_NO_PLACEHOLDER')}</Text>}
      <View style={styles.row}>
        <View style={[styles.prefix, border]}>
          <Text style={styles.code}>+91</Text>
          <View style={styles.rule} />
        </View>
        <TextInput
          accessibilityLabel={getLabel('MBL_NO_PLACEHOLDER')}
          value={held}
          placeholder={placeholder}
          autoFocus={autoFocus}
          placeholderTextColor={theme.InputPlaceholder}
          keyboardType="numeric"
          onChangeText={change}
          onSubmitEditing={onSubmitEditing}
          onEndEditing={(event) => end(event.nativeEvent.text)}
          {...focus}
          style={[styles.input, border, inputStyle]}
        />
      </View>
      {!noLabel && (
        <Text accessibilityLiveRegion="polite" style={styles.error}>
          {message}
        </Text>
      )}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    label: { ...Typography.m, color: theme.TextPrimary, marginBottom: 6 },
    row: { flexDirection: 'row', height: 48 },
    prefix: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      borderWidth: 1,
      borderRightWidth: 0,
      borderTopLeftRadius: Conventions.borderRadius,
      borderBottomLeftRadius: Conventions.borderRadius,
    },
    code: { flex: 1, textAlign: 'center', color: theme.TextPrimary },
    rule: { width: 1, height: 24, backgroundColor: theme.UnfilledInputStroke },
    input: {
      ...Typography.m,
      flex: 3,
      minWidth: 0,
      paddingHorizontal: Conventions.placeholderPaddingLeft,
      borderWidth: 1,
      borderLeftWidth: 0,
      borderTopRightRadius: Conventions.borderRadius,
      borderBottomRightRadius: Conventions.borderRadius,
      color: theme.TextPrimary,
    },
    error: { ...Typography.s, minHeight: 16, marginTop: 4, color: theme.Error },
  });
