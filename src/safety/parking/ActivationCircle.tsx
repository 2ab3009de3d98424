import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text, Touchable } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Fade } from './Fade';
import { GlowingCircle } from './GlowingCircle';

const GROWTH = 500;

/** The diameter of the grown circle in parts of the window's width. */
export const LARGE = 0.8;

/** The diameter of the button; a low window has room for less. */
export function useButtonSize(): number {
  const { width, height } = useWindowDimensions();
  return Math.min(width * 0.5, height * 0.24);
}

interface ActivationCircleProps {
  /** What the button says; a count is written large. */
  text: string;
  isCounting: boolean;
  /** What it starts can't be started yet. */
  isOff?: boolean;
  /** It is done: the circle grows, and shows what is on. */
  isGrown: boolean;
  /** So many points it then rises. */
  rise: number;
  colors: readonly [string, string];
  onPress: () => void;
  onGrown?: () => void;
  /** What the grown circle shows. */
  children: ReactNode;
  /** Lies over the grown circle and can be pressed. */
  badge?: ReactNode;
}

/** The large round button that puts a vehicle under guard, and then tells of it. */
export function ActivationCircle({
  text,
  isCounting,
  isOff = false,
  isGrown,
  rise,
  colors,
  onPress,
  onGrown,
  children,
  badge,
}: ActivationCircleProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { width } = useWindowDimensions();
  const button = useButtonSize();
  const [growth] = useState(() => new Animated.Value(isGrown ? 1 : 0));
  const latest = useRef(onGrown);
  latest.current = onGrown;
  useEffect(() => {
    const change = Animated.timing(growth, {
      toValue: isGrown ? 1 : 0,
      duration: GROWTH,
      useNativeDriver: false,
    });
    change.start(({ finished }) => finished && isGrown && latest.current?.());
    return () => change.stop();
  }, [growth, isGrown]);
  const between = (small: number, large: number) =>
    growth.interpolate({ inputRange: [0, 1], outputRange: [small, large] });
  const size = between(button, LARGE * width);
  const fontSize = isCounting ? 40 : Math.min(24, button * 0.15);
  const press = (
    <Touchable
      accessibilityLabel={text}
      disabled={isOff || isCounting}
      onPress={onPress}
      style={styles.button}
    >
      <Text
        style={[styles.text, { fontSize, lineHeight: fontSize * 1.3 }, isOff && styles.offText]}
      >
        {text}
      </Text>
    </Touchable>
  );
  return (
    <Animated.View
      style={[
        styles.circle,
        { width: size, height: size, transform: [{ translateY: between(0, -rise) }] },
        isOff && { borderColor: theme.BorderDisabled },
      ]}
    >
      <LinearGradient
        colors={colors}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.ground}
      />
      <Fade isShown={!isGrown} style={StyleSheet.absoluteFill}>
        {press}
      </Fade>
      <Fade isShown={isGrown} style={StyleSheet.absoluteFill}>
        <View style={styles.content}>{children}</View>
        <View style={styles.badge}>{badge}</View>
      </Fade>
    </Animated.View>
  );
}

/** The light behind the circle. */
export const Glow = () => (
  <GlowingCircle startColor="#2C61C9" endColor="#1E448F" style={StyleSheet.absoluteFill} />
);

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    circle: {
      borderWidth: 4,
      borderRadius: 1000,
      borderColor: theme.BorderSupreme,
    },
    ground: { ...StyleSheet.absoluteFill, borderRadius: 1000 },
    button: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 1000 },
    text: { ...Typography.bold, textAlign: 'center' },
    offText: { color: theme.TextSenary },
    content: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 4,
      padding: '12%',
      pointerEvents: 'none',
    },
    badge: { position: 'absolute', top: '12%', right: '12%' },
  });
