import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ThemePalette, useTheme } from '../../../ui/theme';

/** A part of the profile. */
export function Card({ children }: { children: ReactNode }) {
  const { styles } = useTheme(makeStyles);
  return <View style={styles.card}>{children}</View>;
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      gap: 12,
      padding: 16,
      borderRadius: 8,
      backgroundColor: theme.CardTertiary,
      boxShadow: `0 1px 4px ${theme.BorderSeptenary}`,
    },
  });
