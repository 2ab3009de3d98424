/*
 * Lays out a card with words at the left and an optional picture at the right, on the gradient of
 * Ground. The footer and the button appear only if the caller gives their text, so one card serves
 * for plain news as well as for a next step.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { GradientButton } from './GradientButton';
import { Ground } from './Ground';

interface GradientCardProps {
  title: string;
  description: string;
  footer?: string;
  /** What the button says; without it there is none. */
  button?: string;
  /**
   * Belongs to the button alone; without a button text it has no effect, as the card itself cannot
   * be pressed.
   */
  onPress?: () => void;
  /**
   * Changes nothing but the border of the button: 'secondary' takes BorderPrimary, while 'primary'
   * passes undefined and so leaves GradientButton its own colour.
   */
  variant?: 'primary' | 'secondary';
  style?: StyleProp<ViewStyle>;
  /** A picture at the right. */
  children?: ReactNode;
}

/** Says something about the insurance, and what to do next. */
export function GradientCard(props: GradientCardProps) {
  const { title, description, footer, button, onPress, variant = 'primary' } = props;
  const { theme, styles } = useTheme(makeStyles);
  return (
    <Ground style={[styles.card, props.style]}>
      <View style={styles.words}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <View>
          <Text style={styles.text}>{description}</Text>
          {footer && <Text style={styles.text}>{footer}</Text>}
        </View>
        {button && (
          <GradientButton
            title={button}
            onPress={onPress}
            borderColor={variant === 'secondary' ? theme.BorderPrimary : undefined}
            style={styles.button}
          />
        )}
      </View>
      {props.children}
    </Ground>
  );
}

/**
 * The words take all the width that the picture leaves, which keeps the picture at the right edge
 * and lets long texts wrap.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    words: { flex: 1, gap: 8 },
    title: { ...Typography.l, ...Typography.bold, fontFamily: 'Exo2' },
    text: { ...Typography.s, color: theme.TextSecondary },
    button: { alignSelf: 'flex-start', marginTop: 4 },
  });
