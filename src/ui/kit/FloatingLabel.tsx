/*
 * Draws an underlined text input with an animated label, and a variant with a row for an error
 * message beneath it. What is typed lands in local state first and then goes to the caller; a
 * differing `value` from the caller comes back in through an effect. That state and the
 * placeholder decide where the label lies, except that gaining focus raises it whatever the field
 * holds. The variant hands its remaining props to the plain field and adds no state.
 */
import { type ReactNode, type Ref, useCallback, useEffect, useRef, useState } from 'react';
import {
  Animated,
  type TextInput as PlainTextInput,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { type ThemePalette, Typography, useTheme } from '../theme';
import { fixFontStyle } from '../theme/fontStyle';
import { Icon } from './Icon';
import { Text } from './Text';
import { TextInput } from './TextInput';

/** A field of several lines grows with them for a while; phones do so by themselves. */
const GROWING = { maxHeight: 160, fieldSizing: 'content' } as TextStyle;

/**
 * Vertical shifts of the label from its `top` of 20: at rest it lies at 20 + 10 = 30, about level
 * with the typed text, and afloat at 20 - 12 = 8, above it.
 */
const RESTING = 10;
const FLOATED = -12;
const MOVE = 200;

/** A placeholder takes the place in which the label would rest. */
const placeFor = (text: string, placeholder?: string) => (text || placeholder ? FLOATED : RESTING);

interface FloatingLabelProps extends Omit<TextInputProps, 'style' | 'children'> {
  /** The label's text. */
  children?: ReactNode;
  labelStyle?: StyleProp<TextStyle>;
  inputStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** The other name of `secureTextEntry`. */
  password?: boolean;
  /**
   * Travels with the remaining props to the inner text input, not to the container.
   */
  ref?: Ref<PlainTextInput>;
}

/** A text input whose label rests in the empty field and floats above it otherwise. */
export function FloatingLabel({
  children,
  value,
  onChangeText,
  onEndEditing,
  onFocus,
  onBlur,
  labelStyle,
  inputStyle,
  style,
  secureTextEntry,
  password,
  numberOfLines,
  underlineColorAndroid,
  ...input
}: FloatingLabelProps) {
  const { theme, styles } = useTheme(makeStyles);
  const [text, setText] = useState(value ?? input.defaultValue ?? '');
  const [isFocused, setFocused] = useState(false);
  const { placeholder } = input;
  // Made once, at the place that suits the first text, so a prefilled field does not animate its
  // label when it appears.
  const [offset] = useState(() => new Animated.Value(placeFor(text, placeholder)));
  const moveTo = useCallback(
    (toValue: number) =>
      Animated.timing(offset, { toValue, duration: MOVE, useNativeDriver: true }).start(),
    [offset],
  );

  // A text that the caller sets moves the label also while the field is focused.
  const held = useRef(text);
  // Renewed on each render, so the effect can compare `value` with the latest text without having
  // that text among its dependencies.
  held.current = text;
  useEffect(() => {
    // When a caller echoes what was typed, `value` equals the held text and nothing happens. A new
    // value, such as '' over 'abc', replaces the text and, with no placeholder, sends the label
    // down to 10.
    if (value === undefined || value === held.current) return;
    setText(value);
    moveTo(placeFor(value, placeholder));
  }, [value, placeholder, moveTo]);

  // Taken out of the input's own props, `underlineColorAndroid` colours the container's bottom
  // border on all platforms, until focus overrides it.
  const restingLine = underlineColorAndroid ?? theme.BorderPrimary;
  return (
    <View
      style={[
        styles.container,
        { borderBottomColor: isFocused ? theme.Primary : restingLine },
        style,
      ]}
    >
      <Animated.Text
        allowFontScaling={false}
        numberOfLines={numberOfLines}
        aria-hidden
        style={[styles.label, { transform: [{ translateY: offset }] }, labelStyle, fixFontStyle()]}
      >
        {children}
      </Animated.Text>
      <TextInput
        {...input}
        accessibilityLabel={typeof children === 'string' ? children : input.accessibilityLabel}
        allowFontScaling={false}
        value={text}
        numberOfLines={numberOfLines}
        placeholderTextColor={input.placeholderTextColor ?? theme.InputPlaceholder}
        secureTextEntry={secureTextEntry || password}
        onChangeText={(next) => {
          setText(next);
          onChangeText?.(next);
        }}
        onEndEditing={(event) => {
          setText(event.nativeEvent.text);
          onEndEditing?.(event);
        }}
        onFocus={(event) => {
          setFocused(true);
          moveTo(FLOATED);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          moveTo(placeFor(text, placeholder));
          onBlur?.(event);
        }}
        style={[styles.input, inputStyle, input.multiline && styles.lines]}
      />
    </View>
  );
}

interface FloatingLabelWithErrorProps extends FloatingLabelProps {
  ErrMsg?: string;
  errMsgStyle?: StyleProp<TextStyle>;
  showIcon?: boolean;
}

/**
 * The message's Text stays mounted while `ErrMsg` is missing, so the live region already exists
 * when a message arrives. `errMsgStyle` replaces the error colour instead of adding to it, and the
 * glyph depends on `showIcon` alone, not on a message.
 */
export function FloatingLabelWithError({
  ErrMsg,
  errMsgStyle,
  showIcon = false,
  ...field
}: FloatingLabelWithErrorProps) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.withError}>
      <FloatingLabel {...field} />
      <View style={styles.errorRow}>
        <Text
          accessibilityLiveRegion="polite"
          style={[styles.error, errMsgStyle ?? { color: theme.Error }]}
        >
          {ErrMsg}
        </Text>
        {showIcon && <Icon name="attention" size={18} color={theme.Error} />}
      </View>
    </View>
  );
}

/**
 * The label is out of the layout and lets touches through, so a tap on it reaches the input; the
 * input's top padding keeps the text clear of the floated label.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    container: { minHeight: 44, borderBottomWidth: 1 },
    label: {
      position: 'absolute',
      top: 20,
      left: 0,
      paddingLeft: 4,
      color: theme.TextSecondary,
      pointerEvents: 'none',
    },
    input: {
      ...Typography.m,
      lineHeight: 20,
      minHeight: 52,
      paddingTop: 24,
      paddingHorizontal: 4,
      color: theme.TextPrimary,
    },
    // Lines that scroll stay below the label.
    lines: { marginTop: 28, paddingTop: 0, ...GROWING },
    withError: { flex: 1 },
    errorRow: { flexDirection: 'row', justifyContent: 'space-between', gap: 8, marginTop: 10 },
    error: { flexShrink: 1 },
  });
