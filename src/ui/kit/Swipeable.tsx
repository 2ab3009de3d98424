import { type ReactNode, useMemo, useRef } from 'react';
import { PanResponder, type StyleProp, View, type ViewStyle } from 'react-native';

/** How far a finger has to go sideways, and how much more than up or down. */
const SWIPE = 24;
const SLANT = 2;

interface SwipeableProps {
  /** 1 when the finger asks for what is to the right, -1 for what is to the left. */
  onSwipe: (step: 1 | -1) => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Tells when a finger moves sideways over what it contains. */
export function Swipeable({ onSwipe, style, children }: SwipeableProps) {
  const latest = useRef(onSwipe);
  latest.current = onSwipe;
  const { panHandlers } = useMemo(() => {
    /** The way to where the swipe was taken for one: from there on it is counted anew. */
    let before = 0;
    return PanResponder.create({
      onMoveShouldSetPanResponder(_, { dx, dy }) {
        before = dx;
        return Math.abs(dx) > SWIPE && Math.abs(dx) > SLANT * Math.abs(dy);
      },
      onPanResponderRelease(_, { dx }) {
        const way = before + dx;
        // A finger that has gone back again wants to stay.
        if (Math.abs(way) > SWIPE) latest.current(way < 0 ? 1 : -1);
      },
    });
  }, []);
  return (
    <View style={style} {...panHandlers}>
      {children}
    </View>
  );
}
