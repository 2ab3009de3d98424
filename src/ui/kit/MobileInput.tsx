import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { getLabel } from '../../store/labels';
import { Conventions, type ThemePalette, Typography, useTheme } from '../theme';
import { borderColor, useFocus } from './fieldState';
import { Text } from './Text';
import { TextInput } from './TextInput';

const DIGITS = 10;

export interface MobileInputProps {
  value?: string;
  onChange?: (text: string) => void;
  /** The number without blanks when it has ten digits, else null. */
  onEndEditing?: (number: string | null) => void;
  onFocus?: () => void;
  /** A message of the caller's, which takes the place of the field's own. */
  error?: string;
  /** Neither label nor error line. */
  noLabel?: boolean;
  placeholder?: string;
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
  error,
  noLabel = false,
  placeholder = getLabel('ENTER_MOBILE_NO'),
  maxLength,
  containerStyle,
  inputStyle,
}: MobileInputProps) {
  const { theme, styles } = useTheme(makeStyles);
  const [isWrong, setWrong] = useState(false);
  const [isFilled, setFilled] = useState(false);
  const { isFocused, ...focus } = useFocus(() => {
    onFocus?.();
    setWrong(false);
  });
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
          value={value}
          placeholder={placeholder}
          placeholderTextColor={theme.InputPlaceholder}
          keyboardType="numeric"
          maxLength={maxLength}
          onChangeText={onChange}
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
