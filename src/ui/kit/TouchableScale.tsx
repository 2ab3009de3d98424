import { useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable, type TouchableProps, touchableBackground } from './Touchable';

interface Shrinking {
  /** Its size while it is pressed, as a part of its own. */
  activeScale?: number;
  tension?: number;
  friction?: number;
}

/** What makes a view shrink while a touchable is pressed, and spring back afterwards. */
export function useShrinking({ activeScale = 0.97, tension = 150, friction = 8 }: Shrinking = {}) {
  const [scale] = useState(() => new Animated.Value(1));
  const springTo = (toValue: number) =>
    Animated.spring(scale, { toValue, tension, friction, useNativeDriver: true }).start();
  return {
    shrinking: { transform: [{ scale }] },
    pressing: { onPressIn: () => springTo(activeScale), onPressOut: () => springTo(1) },
  };
}

export interface TouchableScaleProps extends Omit<TouchableProps, 'ripple' | 'style'>, Shrinking {
  rippleBackground?: string;
  /** No ripple, where the platform has them. */
  disableBg?: boolean;
  style?: StyleProp<ViewStyle>;
}

const AnimatedTouchable = Animated.createAnimatedComponent(Touchable);

/** A touchable that shrinks while it is pressed. */
export function TouchableScale({
  activeScale,
  tension,
  friction,
  rippleBackground,
  disableBg = false,
  style,
  children,
  ...props
}: TouchableScaleProps) {
  const { shrinking, pressing } = useShrinking({ activeScale, tension, friction });
  return (
    <AnimatedTouchable
      activeOpacity={1}
      {...props}
      {...pressing}
      ripple={disableBg ? undefined : touchableBackground(rippleBackground)}
      style={[style, shrinking]}
    >
      {children}
    </AnimatedTouchable>
  );
}
