import { useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable, type TouchableProps, touchableBackground } from './Touchable';

export interface TouchableScaleProps extends Omit<TouchableProps, 'ripple' | 'style'> {
  /** Its size while it is pressed, as a part of its own. */
  activeScale?: number;
  tension?: number;
  friction?: number;
  rippleBackground?: string;
  /** No ripple, where the platform has them. */
  disableBg?: boolean;
  style?: StyleProp<ViewStyle>;
}

const AnimatedTouchable = Animated.createAnimatedComponent(Touchable);

/** A touchable that shrinks while it is pressed and springs back afterwards. */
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
    <AnimatedTouchable
      activeOpacity={1}
      {...props}
      ripple={disableBg ? undefined : touchableBackground(rippleBackground)}
      onPressIn={() => springTo(activeScale)}
      onPressOut={() => springTo(1)}
      style={[style, { transform: [{ scale }] }]}
    >
      {children}
    </AnimatedTouchable>
  );
}
