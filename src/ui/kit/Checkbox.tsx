import { useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { touchAreaAround, useTheme } from '../theme';
import { Icon } from './Icon';
import { HAS_RIPPLE } from './ripple';
import { Touchable, touchableBackground } from './Touchable';

interface CheckboxProps {
  /** The ticked state belongs to the caller, under either name; `value` wins. */
  value?: boolean;
  checked?: boolean;
  onChange?: () => void;
  /** A square box instead of the glyph. */
  newIcon?: boolean;
  disabled?: boolean;
  color?: string;
  inactiveColor?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

interface BoxProps {
  ticked: boolean;
  size: number;
  color: string;
  inactiveColor: string;
}

function Box({ ticked, size, color, inactiveColor }: BoxProps) {
  const { theme } = useTheme();
  const colors = ticked
    ? { borderColor: color, backgroundColor: color }
    : { borderColor: inactiveColor, backgroundColor: `${inactiveColor}4D` };
  return (
    <View style={[styles.box, { width: size, height: size }, colors]}>
      {ticked && <Icon name="tick" size={size - 6} color={theme.TextInverted} />}
    </View>
  );
}

/** How long a ripple is seen before the caller draws the box anew. */
const RIPPLE_TIME = 100;

/** A tick-box that shows what its caller says. */
export function Checkbox({
  value,
  checked = false,
  onChange,
  newIcon = false,
  disabled = false,
  color,
  inactiveColor,
  size = 20,
  style,
  accessibilityLabel,
}: CheckboxProps) {
  const { theme } = useTheme();
  const ticked = value ?? checked;
  const tickedColor = color ?? theme.Primary;
  const latest = useRef(onChange);
  latest.current = onChange;
  const press = () => {
    if (HAS_RIPPLE) setTimeout(() => latest.current?.(), RIPPLE_TIME);
    else onChange?.();
  };
  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityLabel={accessibilityLabel}
      aria-checked={ticked}
      disabled={disabled}
      hitSlop={touchAreaAround(size + 2 * styles.block.padding).padding}
      onPress={press}
      ripple={touchableBackground(theme.Secondary, true)}
    >
      <View style={[styles.block, disabled && styles.disabled, style]}>
        {newIcon ? (
          <Box
            ticked={ticked}
            size={size}
            color={tickedColor}
            inactiveColor={inactiveColor ?? theme.IconTertiary}
          />
        ) : (
          <Icon name={ticked ? 'tickbox' : 'untick'} size={size} color={tickedColor} />
        )}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  block: { padding: 5 },
  disabled: { opacity: 0.3 },
  box: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 4 },
});
