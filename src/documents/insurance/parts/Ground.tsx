/*
 * Paints a rounded, padded gradient behind its children, from the top left corner to a point at
 * 87% of the width and half the height. The caller's style comes last and can override padding and
 * corners.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useTheme } from '../../../ui/theme';

interface GroundProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The ground of the insurance's cards. */
export function Ground({ style, children }: GroundProps) {
  const { theme } = useTheme();
  return (
    <LinearGradient
      colors={[theme.CardSecondaryGradient1, theme.CardSecondaryGradient2]}
      start={{ x: 0, y: 0 }}
      end={{ x: 0.87, y: 0.5 }}
      style={[styles.ground, style]}
    >
      {children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({ ground: { padding: 16, borderRadius: 12 } });
