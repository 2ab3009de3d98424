import MaskedView from '@react-native-masked-view/masked-view';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, type TextProps } from 'react-native';
import { Icon, type IconProps } from './Icon';
import { Text } from './Text';

interface Gradient {
  colors: readonly [string, string, ...string[]];
  /** Where the gradient ends, in parts of the element's width and height. */
  end?: { x: number; y: number };
}
export type GradientTextProps = Gradient &
  (({ icon: true } & IconProps) | ({ icon?: false } & TextProps));

const Plain = ({ icon, ...props }: { icon?: boolean } & IconProps & TextProps) =>
  icon ? <Icon {...props} /> : <Text {...props} />;

/** A text, or a glyph, painted with a gradient. */
export function GradientText({ colors, end = { x: 1, y: 0 }, ...props }: GradientTextProps) {
  const plain = props as IconProps & TextProps;
  return (
    <MaskedView maskElement={<Plain {...plain} />}>
      <LinearGradient colors={colors} start={{ x: 0, y: 0 }} end={end}>
        {/* Gives the gradient the element's size, and takes its taps. */}
        <Plain {...plain} style={[plain.style, styles.unseen]} />
      </LinearGradient>
    </MaskedView>
  );
}

const styles = StyleSheet.create({ unseen: { opacity: 0 } });
