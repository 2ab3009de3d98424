import { useRef, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

/** So far down the vehicle's own title has left the screen. */
const TITLE_GONE = 260;

const useMoved = (start: number) => {
  const [value] = useState(() => new Animated.Value(start));
  const target = useRef(start);
  const moveTo = (toValue: number) => {
    if (toValue === target.current) return;
    target.current = toValue;
    Animated.timing(value, { toValue, duration: 50, useNativeDriver: true }).start();
  };
  return [value, moveTo] as const;
};

/** A bar that comes in from above once the page is scrolled, and later gets a title. */
export function useHeaderBar(height: number) {
  const [offset, moveTo] = useMoved(-height);
  const [opacity, fadeTo] = useMoved(0);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    fadeTo(y > TITLE_GONE ? 1 : 0);
    moveTo(y > 0 ? 0 : -height);
  };
  return { offset, opacity, onScroll };
}
