import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

/** Runs from 0 to 1 again and again, or there and back. */
export function useRun(duration: number, thereAndBack = false): Animated.Value {
  const [way] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const to = (toValue: number, easing = Easing.inOut(Easing.quad)) =>
      Animated.timing(way, { toValue, duration, easing, useNativeDriver: true });
    const run = Animated.loop(
      thereAndBack ? Animated.sequence([to(1), to(0)]) : to(1, Easing.linear),
    );
    run.start();
    return () => run.stop();
  }, [way, duration, thereAndBack]);
  return way;
}

/** Comes and goes, as long as something is under way. */
export function Pulse({ children }: { children: ReactNode }) {
  const way = useRun(700, true);
  const opacity = way.interpolate({ inputRange: [0, 1], outputRange: [1, 0.25] });
  return <Animated.View style={{ opacity }}>{children}</Animated.View>;
}
