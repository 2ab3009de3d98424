import { type ReactNode, type Ref, useEffect, useState } from 'react';
import {
  Animated,
  type TextInput as PlainTextInput,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { type ThemePalette, Typography, useTheme } from '../theme';
import { useFocus } from './fieldState';
import { Text } from './Text';
import { TextInput } from './TextInput';

const MOVE = 150;
/** How much smaller the placeholder is on the outline. */
const SMALL = 0.85;
const HEIGHT = 42;

export interface InputOutlineProps
  extends Omit<TextInputProps, 'placeholder' | 'style' | 'onFocus' | 'onBlur'> {
  placeholder?: ReactNode;
  fontColor?: string;
  backgroundColor?: string;
  /** Outline and placeholder while the field is focused, and otherwise. */
  activeColor?: string;
  inactiveColor?: string;
  roundness?: number;
  /** Stands before the value. */
  prefix?: string;
  trailingIcon?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<PlainTextInput>;
}

/** An outlined text input whose placeholder moves onto the outline when the field is in use. */
export function InputOutline({
  value,
  placeholder,
  fontColor,
  backgroundColor,
  activeColor,
  inactiveColor,
  roundness = 4,
  prefix,
  trailingIcon,
  style,
  editable = true,
  accessibilityLabel,
  onChangeText,
  ...input
}: InputOutlineProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { isFocused, ...focus } = useFocus();
  // The text may be the field's own affair, and the placeholder still has to make room for it.
  const [typed, setTyped] = useState(input.defaultValue);
  const ground = backgroundColor ?? theme.Background;
  const color = fontColor ?? theme.TextPrimary;
  const lineColor = isFocused
    ? (activeColor ?? theme.Primary)
    : (inactiveColor ?? theme.BorderPrimary);
  const isRaised = isFocused || !!(value ?? typed);
  const [raised] = useState(() => new Animated.Value(isRaised ? 1 : 0));
  useEffect(() => {
    Animated.timing(raised, {
      toValue: isRaised ? 1 : 0,
      duration: MOVE,
      useNativeDriver: true,
    }).start();
  }, [raised, isRaised]);
  const [height, setHeight] = useState(HEIGHT);
  const between = (from: number, to: number) =>
    raised.interpolate({ inputRange: [0, 1], outputRange: [from, to] });

  return (
    <View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[
        styles.field,
        { borderColor: lineColor, backgroundColor: ground, borderRadius: roundness },
        style,
      ]}
    >
      <Animated.View
        // It names the field that is typed in; elsewhere it is a text like others.
        aria-hidden={editable}
        style={[
          styles.placeholder,
          { transform: [{ translateY: between(0, -height / 2) }, { scale: between(1, SMALL) }] },
        ]}
      >
        <View style={[styles.gap, { backgroundColor: ground }]} />
        <Text numberOfLines={1} style={{ color: lineColor }}>
          {placeholder}
        </Text>
      </Animated.View>
      {prefix && isRaised ? <Text style={styles.prefix}>{prefix}</Text> : null}
      {editable ? (
        <TextInput
          {...input}
          {...focus}
          accessibilityLabel={
            accessibilityLabel ?? (typeof placeholder === 'string' ? placeholder : undefined)
          }
          value={value}
          onChangeText={(text) => {
            setTyped(text);
            onChangeText?.(text);
          }}
          style={[styles.input, { color }]}
        />
      ) : (
        <Text numberOfLines={1} style={[styles.shown, { color }]}>
          {value ?? typed}
        </Text>
      )}
      {trailingIcon?.()}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    field: {
      flexDirection: 'row',
      alignItems: 'center',
      minHeight: HEIGHT,
      paddingHorizontal: 12,
      borderWidth: 1,
    },
    placeholder: {
      position: 'absolute',
      left: 8,
      maxWidth: '90%',
      paddingHorizontal: 4,
      transformOrigin: 'left',
      pointerEvents: 'none',
    },
    // Covers the outline where the raised placeholder lies on it, however the screen rounds both.
    gap: { position: 'absolute', left: 0, right: 0, top: '50%', height: 5, marginTop: -2.5 },
    prefix: { ...Typography.m, marginRight: 4, color: theme.TextPrimary },
    // A little higher than the outline, for the finger.
    input: { ...Typography.m, flex: 1, minWidth: 0, height: 44, marginVertical: -2 },
    shown: { ...Typography.m, flex: 1, marginRight: 8 },
  });
