import { useEffect, useState } from 'react';
import { Animated, type DimensionValue, Easing } from 'react-native';
import { useTheme } from '../theme';

const PULSE = 700;

interface ShimmerProps {
  height: number;
  width?: DimensionValue;
  /** The colour at rest and the one that it glows in; those of cards unless given. */
  colors?: readonly [rest: string, glow: string];
}

/** Holds the place of something that is on its way. */
export function Shimmer({ height, width = '100%', colors }: ShimmerProps) {
  const { theme } = useTheme();
  const [glow] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fade = (toValue: number) =>
      Animated.timing(glow, {
        toValue,
        duration: PULSE,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: true,
        // Lists draw their rows when nothing else goes on.
        isInteraction: false,
      });
    const pulse = Animated.loop(Animated.sequence([fade(1), fade(0)]));
    pulse.start();
    return () => pulse.stop();
  }, [glow]);
  const [rest, bright] = colors ?? [theme.CardLoaderBackground, theme.CardLoaderForeground];
  const shape = { width, height, borderRadius: 4 };
  return (
    <Animated.View aria-hidden style={{ ...shape, backgroundColor: rest }}>
      <Animated.View style={{ ...shape, width: '100%', opacity: glow, backgroundColor: bright }} />
    </Animated.View>
  );
}
