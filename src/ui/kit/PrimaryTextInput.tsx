/*
 * Draws a text field whose label, border and message follow focus and error. The text and the
 * error belong to the caller: the value comes down, changes go up through onChangeText, and no
 * check of the text is made here. The component itself only remembers whether the field was left
 * filled, and passes that with the focus to borderColor.
 */
import { useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { Conventions, type ThemePalette, Typography, useTheme } from '../theme';
import { borderColor, useFocus } from './fieldState';
import { Text } from './Text';
import { TextInput } from './TextInput';

interface PrimaryTextInputProps {
  value?: string;
  onChangeText?: (text: string) => void;
  onEndEditing?: () => void;
  onFocus?: () => void;
  placeholder?: string;
  labelName?: string;
  error?: boolean;
  /**
   * Shown only while error is set and the field is not focused, so it gives way as soon as the
   * user returns to correct the text.
   */
  errorText?: string;
  autoCapitalize?: TextInputProps['autoCapitalize'];
  keyboardType?: TextInputProps['keyboardType'];
  maxLength?: number;
  style?: StyleProp<ViewStyle>;
  /** Neither label nor error line. */
  noLabel?: boolean;
}

/** A bordered text field with its label above and a message below. */
export function PrimaryTextInput({
  value,
  onEndEditing,
  onFocus,
  labelName,
  error = false,
  errorText,
  style,
  noLabel = false,
  ...input
}: PrimaryTextInputProps) {
  const { theme, styles } = useTheme(makeStyles);
  // Starts from the first value and then changes only when editing ends, so the border does not
  // switch to its filled look in the middle of typing.
  const [isFilled, setFilled] = useState(!!value);
  const { isFocused, ...focus } = useFocus(onFocus);
  // At rest the label has a colour of its own. Only focus or an error makes it follow the border,
  // and being filled plays no part.
  const labelColor =
    isFocused || error ? borderColor(theme, { isFocused, isError: error }) : theme.TextSecondary;
  return (
    <View style={style}>
      {!noLabel && <Text style={[styles.label, { color: labelColor }]}>{labelName}</Text>}
      <TextInput
        {...input}
        {...focus}
        accessibilityLabel={labelName ?? input.placeholder}
        value={value}
        placeholderTextColor={theme.InputPlaceholder}
        onEndEditing={(event) => {
          // The caller hears that editing ended but gets no text. The filled mark is read from the
          // event, so it does not depend on the caller having stored the text in value.
          onEndEditing?.();
          setFilled(event.nativeEvent.text !== '');
        }}
        style={[
          styles.input,
          { borderColor: borderColor(theme, { isFocused, isError: error, isFilled }) },
        ]}
      />
      {!noLabel && (
        // A blank keeps the line's height, so that nothing moves when a message comes.
        <Text accessibilityLiveRegion="polite" style={styles.error}>
          {error && !isFocused ? errorText : ' '}
        </Text>
      )}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    label: { ...Typography.m, marginBottom: 6 },
    input: {
      ...Typography.m,
      minHeight: 48,
      paddingHorizontal: Conventions.placeholderPaddingLeft,
      borderWidth: 1,
      borderRadius: Conventions.borderRadius,
      color: theme.TextPrimary,
    },
    error: { ...Typography.s, marginTop: 4, color: theme.Error },
  });
