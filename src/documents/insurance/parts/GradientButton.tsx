/*
 * Draws a button with a thin border and a gradient label, and no fill of its own. The border takes
 * the first colour of the label's gradient unless the caller names another.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Touchable } from '../../../ui/kit';
import { Typography, useTheme } from '../../../ui/theme';
import { GradientLabel } from './GradientLabel';

interface GradientButtonProps {
  title: string;
  onPress?: () => void;
  borderColor?: string;
  /**
   * Comes last in the list of styles, so it wins over the button's own, even over borderColor.
   */
  style?: StyleProp<ViewStyle>;
}

/** A button that is only an outline. */
export function GradientButton({ title, onPress, borderColor, style }: GradientButtonProps) {
  const { theme } = useTheme();
  return (
    <Touchable
      onPress={onPress}
      style={[styles.button, { borderColor: borderColor ?? theme.VelmarLabel1 }, style]}
    >
      <GradientLabel style={styles.label}>{title}</GradientLabel>
    </Touchable>
  );
}

/**
 * The height is a minimum, so a long or enlarged title makes the button taller instead of being
 * cut off.
 */
const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderWidth: 0.5,
    borderRadius: 8,
  },
  label: { ...Typography.m, ...Typography.bold, textAlign: 'center' },
});
