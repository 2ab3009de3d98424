import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

interface ShineProps {
  /** How far it runs, from the left edge of what it shines on. */
  from: number;
  to: number;
  /** In ms. */
  duration: number;
  /** Before each run. */
  pause?: number;
  tilt: string;
  /** Its size and colour. */
  style: StyleProp<ViewStyle>;
  /** Fills it with more than a colour. */
  children?: ReactNode;
}

/** A bar of light that runs over something again and again, to draw the eye. */
export function Shine({ from, to, duration, pause = 0, tilt, style, children }: ShineProps) {
  const [way] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const run = Animated.loop(
      Animated.timing(way, {
        toValue: 1,
        duration,
        delay: pause,
        easing: Easing.linear,
        useNativeDriver: true,
        // Lists draw their rows when nothing else goes on.
        isInteraction: false,
      }),
    );
    run.start();
    return () => run.stop();
  }, [way, duration, pause]);
  const translateX = way.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  return (
    <Animated.View
      aria-hidden
      pointerEvents="none"
      style={[
        { position: 'absolute', left: 0 },
        style,
        { transform: [{ translateX }, { rotate: tilt }] },
      ]}
    >
      {children}
    </Animated.View>
  );
}
