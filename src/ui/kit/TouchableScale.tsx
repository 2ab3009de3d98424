import { useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable, type TouchableProps, touchableBackground } from './Touchable';

export interface TouchableScaleProps extends Omit<TouchableProps, 'ripple' | 'style'> {
  /** The size of the content while it is pressed, as a part of its own. */
  activeScale?: number;
  tension?: number;
  friction?: number;
  rippleBackground?: string;
  /** No ripple, where the platform has them. */
  disableBg?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A touchable whose content shrinks while it is pressed and springs back afterwards. */
export function TouchableScale({
  activeScale = 0.97,
  tension = 150,
  friction = 8,
  rippleBackground,
  disableBg = false,
  style,
  children,
  ...props
}: TouchableScaleProps) {
  const [scale] = useState(() => new Animated.Value(1));
  const springTo = (toValue: number) =>
    Animated.spring(scale, { toValue, tension, friction, useNativeDriver: true }).start();
  return (
    <Touchable
      activeOpacity={1}
      {...props}
      ripple={disableBg ? undefined : touchableBackground(rippleBackground)}
      onPressIn={() => springTo(activeScale)}
      onPressOut={() => springTo(1)}
    >
      <Animated.View style={[style, { transform: [{ scale }] }]}>{children}</Animated.View>
    </Touchable>
  );
}
