/*
 * Draws a progress ring as four SVG circles that share one geometry, with the children centred
 * over them. The group is turned by -90 degrees because SVG starts a circle's stroke at three
 * o'clock. The third circle shows the progress; the dashed ones above and below it are decoration.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, G } from 'react-native-svg';
import { getLabel } from '../../store';
import { useTheme } from '../../ui/theme';

interface CircularProgressProps {
  /** From 0 to 100. */
  percentage?: number;
  size?: number;
  /** Stands in the middle. */
  children?: ReactNode;
}

const WIDTH = 14;

/** A ring that fills clockwise from the top. */
export function CircularProgress({ percentage = 0, size = 220, children }: CircularProgressProps) {
  const { theme } = useTheme();
  // A stroke lies half on each side of its path: for size 220 the radius is 96 and the outer edge
  // 103, which leaves 7 inside the box.
  const radius = size / 2 - WIDTH;
  // The circumference serves as dash length and as offset: radius 96 gives about 603, so 25
  // percent shifts the dash by 452 and leaves 151 visible.
  const round = 2 * Math.PI * radius;
  const ring = {
    cx: size / 2,
    cy: size / 2,
    r: radius,
    strokeWidth: WIDTH,
    fill: 'none',
  };
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel={getLabel('PROGRESS')}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percentage}
      style={[styles.box, { width: size, height: size }]}
    >
      <Svg width={size} height={size} style={StyleSheet.absoluteFill}>
        <G transform={`rotate(-90 ${size / 2} ${size / 2})`}>
          <Circle {...ring} stroke={theme.ConstantBlack} fill={theme.IconBackground} />
          <Circle {...ring} stroke="#ffffff60" strokeDasharray="4" />
          <Circle
            {...ring}
            stroke={theme.Primary}
            strokeDasharray={round}
            strokeDashoffset={round * (1 - percentage / 100)}
          />
          <Circle {...ring} stroke={theme.TextInverted} strokeDasharray="4" strokeDashoffset={4} />
        </G>
      </Svg>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
});
