import { Dimensions, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Rect } from 'react-native-svg';

const SCREEN_WIDTH = Dimensions.get('window').width;
const HEIGHT = 11;

interface DashedLineProps {
  color?: string;
  width?: number;
  dashHeight?: number;
  dashWidth?: number;
  spacing?: number;
  style?: StyleProp<ViewStyle>;
}

/** A dashed rule. */
export const DashedLine = ({
  color = '#FFFFFF',
  width = SCREEN_WIDTH,
  dashHeight = 1,
  dashWidth = 10,
  spacing = 12,
  style,
}: DashedLineProps) => (
  <Svg width="100%" height={HEIGHT} style={style}>
    {Array.from({ length: Math.floor(width / spacing) }, (_, dash) => HEIGHT + dash * spacing).map(
      (x) => (
        <Rect key={x} x={x} y={HEIGHT - 1} width={dashWidth} height={dashHeight} fill={color} />
      ),
    )}
  </Svg>
);
