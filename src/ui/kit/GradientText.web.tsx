/*
 * Paints a text or a glyph with a CSS gradient, overriding the caller's text colour.
 */
import type { TextProps } from 'react-native';
import type { GradientTextProps } from './GradientText';
import { Icon, type IconProps } from './Icon';
import { Text } from './Text';

/** A browser clips a background to the letters by itself. */
export function GradientText({ colors, end = { x: 1, y: 0 }, icon, ...props }: GradientTextProps) {
  // CSS counts clockwise from upwards, `atan2` here from rightwards: {1, 0} gives 90deg, {1, 1}
  // 135deg.
  const angle = 90 + (Math.atan2(end.y, end.x) * 180) / Math.PI;
  const painted = {
    color: 'transparent',
    backgroundImage: `linear-gradient(${angle}deg, ${colors.join(', ')})`,
    backgroundClip: 'text',
  };
  const plain = props as IconProps & TextProps;
  const style = [plain.style, painted];
  return icon ? <Icon {...plain} style={style} /> : <Text {...plain} style={style} />;
}
