/*
 * Draws a switch from a track and a thumb inside a touchable. It holds no state: a press reports
 * the opposite of the current value, and the thumb changes sides once the caller passes the new
 * value back.
 */
import { type ColorValue, StyleSheet, type SwitchProps, View } from 'react-native';
import { touchAreaAround, useTheme } from '../theme';
import { Touchable } from './Touchable';

/**
 * The other measures follow from it: at 20 the whole is 40 wide, and the track is 14 high with
 * ends rounded by 7.
 */
const SIZE = 20;

/** The toolkit's own one is too low for a finger, and shows its thumb in colours of its own. */
export function Switch({
  value = false,
  onValueChange,
  trackColor,
  thumbColor,
  disabled,
  accessibilityLabel,
}: SwitchProps) {
  const { theme } = useTheme();
  const backgroundColor: ColorValue =
    (value ? trackColor?.true : trackColor?.false) ?? theme.DisabledButton;
  return (
    <Touchable
      accessibilityRole="switch"
      accessibilityLabel={accessibilityLabel}
      aria-checked={value}
      disabled={disabled ?? false}
      hitSlop={touchAreaAround(SIZE).padding}
      onPress={() => onValueChange?.(!value)}
      style={[styles.whole, value && styles.on]}
    >
      <View style={[styles.track, { backgroundColor }]} />
      <View style={[styles.thumb, { backgroundColor: thumbColor ?? theme.Primary }]} />
    </Touchable>
  );
}

/**
 * The track is positioned absolutely and so takes no part in the layout; the alignment of the
 * whole moves the thumb alone.
 */
const styles = StyleSheet.create({
  whole: { width: 2 * SIZE, height: SIZE, justifyContent: 'center', alignItems: 'flex-start' },
  on: { alignItems: 'flex-end' },
  track: {
    position: 'absolute',
    right: 0,
    left: 0,
    height: 0.7 * SIZE,
    borderRadius: 0.35 * SIZE,
  },
  thumb: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    boxShadow: '0px 1px 3px rgba(0, 0, 0, 0.5)',
  },
});
