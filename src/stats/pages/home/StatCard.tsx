/*
 * Frames any content as a pressable card with a title, and serves both the riding score and the
 * paired figures. What a press does is up to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Icon, Text, Touchable } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

interface StatCardProps {
  title: string;
  /**
   * Blocks the press and also removes the arrow, so the card does not look as if it led somewhere.
   */
  disabled?: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** A card that leads to more of what it shows. */
export function StatCard({ title, disabled, onPress, children }: StatCardProps) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <Touchable activeOpacity={0.8} disabled={disabled} onPress={onPress} style={styles.card}>
      <Text style={styles.title}>{title}</Text>
      {children}
      {!disabled && (
        <Icon name="arrright" size={8} color={theme.TextSecondary} style={styles.arrow} />
      )}
    </Touchable>
  );
}

/**
 * The arrow is positioned absolutely, so it takes no room in the column and adds no gap below the
 * children.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      gap: 12,
      paddingVertical: 16,
      borderWidth: 0.5,
      borderRadius: 12,
      borderColor: theme.BorderDark,
      backgroundColor: theme.CardSeptenary,
    },
    title: {
      ...Typography.m,
      ...Typography.medium,
      fontFamily: 'Exo2',
      marginHorizontal: 16,
      color: theme.TextPrimary,
    },
    arrow: { position: 'absolute', top: 21, right: 16 },
  });
