/*
 * Draws a score as an open ring with the number and its description in the middle. `useMoving`
 * runs from the value last shown to the new one and draws the component again at each step, and
 * `arc` turns that percentage into the length of a dash on a circle. Only the coloured arc moves;
 * the number shows the final score at once.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { Text } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

/** How far around the ring goes, in degrees, and where it begins. */
const SPAN = 260;
/**
 * Angles run clockwise from three o'clock. From 140 the ring covers 260 degrees and ends at 400,
 * that is 40, which leaves a gap of 100 degrees centred at the bottom.
 */
const START = 140;
const STROKE = 4;

interface AnimatedProgressProps {
  /** From 0 to 100. */
  progress: number;
  size: number;
  progressDesc: string;
  scoreRangeColor: string;
}

/** Moves to a value instead of jumping there. */
function useMoving(toValue: number): number {
  const [shown, show] = useState(0);
  const value = useRef(new Animated.Value(0)).current;
  // A new target starts from wherever the value stands, because the cleanup stops the old
  // animation without resetting it. The steps are needed in JavaScript to draw the arc, hence no
  // native driver.
  useEffect(() => {
    const listener = value.addListener((state) => show(state.value));
    const easing = Easing.out(Easing.cubic);
    Animated.timing(value, { toValue, duration: 600, easing, useNativeDriver: false }).start();
    return () => {
      value.stopAnimation();
      value.removeListener(listener);
    };
  }, [value, toValue]);
  return shown;
}

/** A ring that fills up to a score, which stands in it. */
export function AnimatedProgress({
  progress,
  size,
  progressDesc,
  scoreRangeColor,
}: AnimatedProgressProps) {
  const { theme, styles } = useTheme(makeStyles);
  const filled = useMoving(progress);
  // Half of the stroke lies outside the radius: a size of 160 gives 78, so the outer edge just
  // fits at 80.
  const radius = (size - STROKE) / 2;
  const around = 2 * Math.PI * radius;
  // 36,000 is 360 degrees times 100 percent: at 50 percent the dash covers 130 degrees. The gap is
  // a whole circumference long, so no second dash appears.
  const arc = (percent: number, stroke: string) => (
    <Circle
      cx={size / 2}
      cy={size / 2}
      r={radius}
      fill="none"
      stroke={stroke}
      strokeWidth={STROKE}
      strokeLinecap="round"
      strokeDasharray={`${(around * SPAN * percent) / 36_000} ${around}`}
      transform={`rotate(${START} ${size / 2} ${size / 2})`}
    />
  );
  // At zero the arc is left out, since round caps would draw a dot even for an empty dash.
  return (
    <View style={{ width: size, height: size }}>
      <Svg width={size} height={size} aria-hidden>
        {arc(100, theme.GraphBG)}
        {filled > 0 && arc(filled, scoreRangeColor)}
      </Svg>
      <View style={[StyleSheet.absoluteFill, styles.centre]}>
        <Text style={styles.score}>
          {progress}
          <Text style={styles.percent}>%</Text>
        </Text>
        <Text style={styles.band}>{progressDesc}</Text>
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    centre: { alignItems: 'center', justifyContent: 'center' },
    score: { fontSize: 32, lineHeight: 34, fontWeight: 'bold', color: theme.TextPrimary },
    percent: { fontSize: 16 },
    band: { ...Typography.s, ...Typography.bold, color: theme.TextPrimary },
  });
