import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { AllTrackers, ProductsIcon } from '../../../ui/pictures';
import { useTheme } from '../../../ui/theme';

const SIZE = { width: 48, height: 31 } as const;

/** The sign of the products, which turns into the trackers themselves and back. */
export function ProductIcon() {
  const { theme } = useTheme();
  const [shown] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const to = (toValue: number) =>
      Animated.timing(shown, {
        toValue,
        duration: 500,
        delay: 2000,
        useNativeDriver: true,
        isInteraction: false,
      });
    const turning = Animated.loop(Animated.sequence([to(1), to(0)]));
    turning.start();
    return () => turning.stop();
  }, [shown]);
  const rest = shown.interpolate({ inputRange: [0, 1], outputRange: [1, 0] });
  return (
    <View style={SIZE}>
      <Animated.View style={{ opacity: rest }}>
        <ProductsIcon {...SIZE} color={theme.TextSecondary} />
      </Animated.View>
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: shown }]}>
        <AllTrackers {...SIZE} />
      </Animated.View>
    </View>
  );
}
