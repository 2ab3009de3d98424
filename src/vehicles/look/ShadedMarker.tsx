import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { MarkerColor } from '../../app/lib';
import type { MarkerStyle } from '../../markers';
import { GradientRectangle } from './GradientRectangle';

interface ShadedMarkerProps {
  marker: NonNullable<MarkerStyle['comp']>;
  color: MarkerColor;
  /** Where the shadow begins, and how thick it is. */
  shade: readonly [top: number, thickness: number];
  style?: StyleProp<ViewStyle>;
}

/** A marker at rest over its shadow. */
export const ShadedMarker = ({ marker: Marker, color, shade, style }: ShadedMarkerProps) => (
  <View style={style}>
    <GradientRectangle style={{ top: shade[0], height: shade[1] }} />
    <View>
      <Marker primary={color.primary} secondary={color.secondary} mp />
    </View>
  </View>
);
