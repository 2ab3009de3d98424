/*
 * Dresses `InputOutline` in the theme's colours and gives it a title, with an optional asterisk,
 * as its placeholder.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Palette, type ThemePalette, Typography, useTheme } from '../theme';
import { InputOutline, type InputOutlineProps } from './InputOutline';
import { Text } from './Text';

export interface FloatingLabelTextProps extends Omit<InputOutlineProps, 'style'> {
  title?: string;
  required?: boolean;
  disabled?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The outlined text field. */
export function FloatingLabelText({
  title,
  required = false,
  disabled = false,
  containerStyle,
  ...input
}: FloatingLabelTextProps) {
  // Props set before the `input` spread are defaults that a caller can override, `editable` among
  // them; `roundness` and `style` come after it and are fixed. The placeholder is an element, from
  // which `InputOutline` can't derive a name, so the title is also passed as `accessibilityLabel`.
  // The inactive colour follows `value` alone, not text that the field holds itself.
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={[styles.container, containerStyle]}>
      <InputOutline
        accessibilityLabel={title}
        fontColor={theme.TextPrimary}
        backgroundColor={theme.BackgroundQuaternary}
        activeColor={theme.Primary}
        inactiveColor={input.value ? theme.TextSecondary : theme.BorderSenary}
        placeholder={
          <Text style={styles.title}>
            {title}
            {required && <Text style={styles.mark}>*</Text>}
          </Text>
        }
        editable={!disabled}
        {...input}
        roundness={8}
        style={styles.field}
      />
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    container: { flex: 1 },
    title: { ...Typography.m, color: theme.InputTitle },
    mark: { color: Palette.Jasper },
    field: { flex: 1, height: 42 },
  });
