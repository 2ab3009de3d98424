/*
 * Draws a label, a bordered input with a glyph, and a line for an error. No `value` is passed
 * down, so the input keeps its text and reports changes through `onChange`. Focus, error and
 * filled state together choose the border's colour, while the glyph either switches a password's
 * visibility or runs the caller's action.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import {
  type TextInput as NativeInput,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { getLabel } from '../../store/labels';
import { Conventions, type ThemePalette, Typography, useTheme } from '../theme';
import { keepCaret } from './caret';
import { borderColor, useFocus } from './fieldState';
import { Icon } from './Icon';
import { leavesFocus } from './keys';
import { Text } from './Text';
import { TextInput } from './TextInput';

interface InputWithIconProps {
  /** "password" hides what is typed until its glyph is pressed. */
  inputType?: string;
  /** The glyph at the right of a plain field. */
  iconName?: string;
  /** What a press on the glyph does, for a screen reader. */
  iconLabel?: string;
  iconOnPress?: () => void;
  /**
   * Receives the text itself, not an event.
   */
  onChange: (text: string) => void;
  onEndEditing?: () => void;
  onFocus?: () => void;
  onBlur?: () => void;
  onSubmitEditing?: TextInputProps['onSubmitEditing'];
  placeholder?: string;
  /**
   * Also names the input for a screen reader; when it is empty, the placeholder does so.
   */
  labelName?: string;
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Colours the label and the border at once, but the text of the error waits until the field
   * loses focus, unless `userHandle` is set.
   */
  showError?: boolean;
  errorText?: string;
  /** Keeps the error shown while the field is focused. */
  userHandle?: boolean;
}

/** A bordered text field with a glyph at its right end; it holds what the user types itself. */
export function InputWithIcon({
  inputType,
  iconName,
  iconLabel,
  iconOnPress,
  onChange,
  onEndEditing,
  onFocus,
  onBlur,
  labelName = '',
  labelStyle,
  style,
  containerStyle,
  showError = false,
  errorText,
  userHandle = false,
  ...input
}: InputWithIconProps) {
  const { theme, styles } = useTheme(makeStyles);
  // Set when editing ends, not at each keystroke, so the border reflects the content as of the
  // last finished edit.
  const [isFilled, setFilled] = useState(false);
  const [isShown, setShown] = useState(false);
  const { isFocused, ...focus } = useFocus(onFocus, onBlur);
  // The layout effect hands this input to `keepCaret` at mount and again whenever the password is
  // shown or hidden.
  const field = useRef<NativeInput>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the field is made anew with its look
  useLayoutEffect(() => keepCaret(field.current), [isShown]);
  const isPassword = inputType === 'password';
  const passwordGlyph = isShown ? 'pwvisible' : 'pwhidden';
  // Names what a press will do, not the present state: a hidden password gets the label for
  // showing it.
  const passwordLabel = getLabel(isShown ? 'HIDE_PASSWORD' : 'SHOW_PASSWORD');
  // Unlike the border, the label ignores `isFilled`: without focus or an error it keeps the title
  // colour.
  const labelColor =
    isFocused || showError
      ? borderColor(theme, { isFocused, isError: showError })
      : theme.InputTitle;
  // The caller's action runs first, and for a password the visibility then flips as well. A
  // password field therefore has a working glyph even without `iconOnPress`, whereas a plain
  // field's glyph becomes a button only with one.
  const pressGlyph = () => {
    iconOnPress?.();
    if (isPassword) setShown(!isShown);
  };
  return (
    <View style={containerStyle}>
      <Text style={[styles.label, { color: labelColor }, labelStyle]}>{labelName}</Text>
      <View
        style={[
          styles.row,
          { borderColor: borderColor(theme, { isFocused, isError: showError, isFilled }) },
          style,
        ]}
      >
        <TextInput
          {...input}
          {...focus}
          ref={field}
          accessibilityLabel={labelName || input.placeholder}
          placeholderTextColor={theme.InputPlaceholder}
          autoCapitalize="none"
          autoCorrect={false}
          secureTextEntry={isPassword && !isShown}
          keyboardType={isPassword && isShown ? 'visible-password' : 'default'}
          onChangeText={onChange}
          onEndEditing={(event) => {
            onEndEditing?.();
            setFilled(event.nativeEvent.text !== '');
          }}
          style={styles.input}
        />
        <View {...leavesFocus} style={styles.glyph}>
          <Icon
            name={isPassword ? passwordGlyph : iconName}
            accessibilityLabel={isPassword ? passwordLabel : iconLabel}
            size={20}
            color={isFocused ? theme.FilledInputStroke : theme.TextSecondary}
            onPress={isPassword || iconOnPress ? pressGlyph : undefined}
          />
        </View>
      </View>
      <Text accessibilityLiveRegion="polite" style={styles.error}>
        {showError && (userHandle || !isFocused) ? errorText : ''}
      </Text>
    </View>
  );
}

/**
 * The error line keeps a minimum height of 16 while empty, so a short message does not push down
 * what follows. Input and glyph share the row nine to one.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    label: { ...Typography.m, marginBottom: 6 },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: 48,
      borderWidth: 1,
      borderRadius: Conventions.borderRadius,
    },
    input: {
      ...Typography.m,
      flex: 9,
      minWidth: 0,
      height: 46,
      paddingLeft: Conventions.placeholderPaddingLeft,
      color: theme.TextPrimary,
    },
    glyph: { flex: 1, alignItems: 'flex-end', paddingRight: 17 },
    error: { ...Typography.s, minHeight: 16, marginTop: 4, color: theme.Error },
  });
