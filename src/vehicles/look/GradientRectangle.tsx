/*
 * Draws a bar that fades from clear to black at about 30 percent (4D is 77 of 255) and back to
 * clear, behind whatever children it is given.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

interface GradientRectangleProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The soft shadow of a vehicle seen from above: a bar that stands upright. */
export const GradientRectangle = ({ children, style }: GradientRectangleProps) => (
  <LinearGradient colors={['transparent', '#0000004D', 'transparent']} style={[styles.bar, style]}>
    {children}
  </LinearGradient>
);

/**
 * Turned by 90 degrees, 40 by 16 looks 16 wide and 40 tall. The caller's style comes later in the
 * list and so replaces top and height, as ShadedMarker does.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: '80%',
    left: -2,
    width: 40,
    height: 16,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    transform: [{ rotate: '90deg' }],
  },
});
