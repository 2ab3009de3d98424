/*
 * Puts a marker drawing on top of its shadow. The shadow comes first in the tree and is positioned
 * absolutely, so it lies underneath and takes no room.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { MarkerStyle } from '../../markers';
import type { MarkerColor, MarkerState } from '../../markers/types';
import { GradientRectangle } from './GradientRectangle';

interface ShadedMarkerProps {
  marker: NonNullable<MarkerStyle['comp']>;
  color: MarkerColor;
  /** Where the shadow begins, and how thick it is. */
  shade: readonly [top: number, thickness: number];
  state?: MarkerState;
  style?: StyleProp<ViewStyle>;
}

/**
 * Stands in only when no state is given at all. A state without mainPower is passed on as it is,
 * with the power unknown.
 */
const AT_REST: MarkerState = { mainPower: true };

/** A marker over its shadow. */
export const ShadedMarker = ({
  marker: Marker,
  color: { primary, secondary },
  shade: [top, height],
  state: { ignition, motion, mainPower, spd } = AT_REST,
  style,
}: ShadedMarkerProps) => (
  <View style={style}>
    <GradientRectangle style={{ top, height }} />
    <View>
      <Marker {...{ primary, secondary, ignition, motion, spd }} mp={mainPower} />
    </View>
  </View>
);
