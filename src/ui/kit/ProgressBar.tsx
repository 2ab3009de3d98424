/*
 * Draws a thin bar filled to a share of its width, and reports the same percentage to screen
 * readers.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store/labels';
import { useTheme } from '../theme';

interface ProgressBarProps {
  /** From 0 to 1; a part of nothing is none. */
  progress?: number;
  color?: string;
  accessibilityLabel?: string;
}

export function ProgressBar({
  progress = 0,
  color,
  accessibilityLabel = getLabel('PROGRESS'),
}: ProgressBarProps) {
  const { theme } = useTheme();
  // One colour serves twice: at 0.3 opacity as the track, and in full for the part done.
  const fill = color ?? theme.Primary;
  // NaN, as from 0 / 0, would pass through min and max, so it becomes 0 first. After that 0.456
  // gives 46, 1.3 gives 100 and -0.2 gives 0.
  const percent = Math.round(Math.min(1, Math.max(0, progress || 0)) * 100);
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel={accessibilityLabel}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={styles.bar}
    >
      <View style={[StyleSheet.absoluteFill, { backgroundColor: fill, opacity: 0.3 }]} />
      <View style={[styles.done, { width: `${percent}%`, backgroundColor: fill }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 4, borderRadius: 2, overflow: 'hidden' },
  done: { height: '100%' },
});
