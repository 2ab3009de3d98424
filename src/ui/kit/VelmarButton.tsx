/*
 * Draws one of two buttons around the same content: a pressable gradient that shrinks under the
 * finger, or a flat grey view when disabled. Both share the container and button styles, so the
 * size stays the same when the state changes.
 */
import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type ThemePalette, Typography, useTheme } from '../theme';
import { Text } from './Text';
import { TouchableScale, type TouchableScaleProps } from './TouchableScale';

interface VelmarButtonProps {
  /** A text, which becomes the label, or an element. */
  children: ReactNode;
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  touchableProps?: Partial<TouchableScaleProps>;
  buttonProps?: Partial<LinearGradientProps>;
}

/** The wide button with a gradient, for purchases and what else is special. */
export function VelmarButton({
  children,
  onPress,
  containerStyle,
  buttonStyle,
  disabled = false,
  touchableProps,
  buttonProps,
}: VelmarButtonProps) {
  const { theme, styles } = useTheme(makeStyles);
  // Just a single string is wrapped. A number, or text mixed with values, arrives as something
  // else and has to bring its own text element, since phones refuse bare text in a view.
  const content =
    typeof children === 'string' ? (
      <Text style={[styles.label, disabled && styles.disabledLabel]}>{children}</Text>
    ) : (
      children
    );
  // Nothing here listens for presses, and touchableProps and buttonProps are left out; the role
  // and the disabled state remain for screen readers.
  if (disabled) {
    return (
      <View style={containerStyle} aria-disabled accessibilityRole="button">
        <View style={[styles.button, styles.disabled, buttonStyle]}>{content}</View>
      </View>
    );
  }
  // The extra props come last and replace what stands before them: a style in buttonProps drops
  // buttonStyle and the base look instead of merging with them.
  return (
    <TouchableScale
      activeScale={0.97}
      disableBg
      onPress={onPress}
      style={containerStyle}
      {...touchableProps}
    >
      <LinearGradient
        colors={[theme.VelmarPrimary1, theme.VelmarPrimary2]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={[styles.button, buttonStyle]}
        {...buttonProps}
      >
        {content}
      </LinearGradient>
    </TouchableScale>
  );
}

/**
 * The button fills its container, so containerStyle decides the width. The disabled label is
 * applied after the normal one and changes just its colour.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    button: {
      width: '100%',
      minHeight: 44,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 12,
      borderRadius: 8,
    },
    disabled: { backgroundColor: theme.DisabledButton },
    disabledLabel: { color: theme.TextSecondary },
    label: {
      ...Typography.l,
      ...Typography.bold,
      textAlign: 'center',
      color: theme.TextInverted,
    },
  });
