import {
  type ComponentType,
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  Animated,
  PanResponder,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { onKeys } from './keys';

export type Side = 'left' | 'right';

export interface ActionSliderHandle {
  /** Returns the thumb to `position`, after a command that failed. */
  handleRefresh(): void;
}

interface ActionSliderProps {
  position: Side;
  /** What it switches is on; while that changes, the thumb may be at the other side already. */
  isOn: boolean;
  isChanging?: boolean;
  /** Called when the user has drawn the thumb to the other end. */
  onSetPosition: (side: Side) => void;
  thumbComponent: ReactNode;
  /** What the track shows at rest, and while the thumb is drawn either way. */
  middleComponent?: ReactNode;
  middleStyle?: StyleProp<ViewStyle>;
  ltrComponent?: ReactNode;
  rtlComponent?: ReactNode;
  /** Draws the track. */
  ParentComponent?: ComponentType<ViewProps>;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  ref?: Ref<ActionSliderHandle>;
}

/** How much of the way the thumb has to be drawn to count. */
const ENOUGH = 0.7;

const otherSide = (side: Side): Side => (side === 'left' ? 'right' : 'left');

/** A switch whose thumb is drawn from one end of its track to the other, so that no tap sets it off. */
export function ActionSlider({
  position,
  isOn,
  isChanging = false,
  onSetPosition,
  thumbComponent,
  middleComponent,
  middleStyle,
  ltrComponent,
  rtlComponent,
  ParentComponent = View,
  style,
  accessibilityLabel,
  ref,
}: ActionSliderProps) {
  const [way, setWay] = useState(0);
  const [isDrawn, setDrawn] = useState(false);
  const [x] = useState(() => new Animated.Value(0));
  const restAt = (side: Side) => (side === 'left' ? 0 : way);
  const moveTo = useCallback(
    (toValue: number) =>
      Animated.spring(x, { toValue, bounciness: 0, useNativeDriver: false }).start(),
    [x],
  );
  // It rests at its end at once when that is known, and need not go there first.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new position is gone to
  useLayoutEffect(() => x.setValue(restAt(position)), [way]);
  // Something else than the thumb may have changed the position.
  const rest = restAt(position);
  useEffect(() => moveTo(rest), [rest, moveTo]);
  useImperativeHandle(ref, () => ({ handleRefresh: () => moveTo(rest) }));

  const set = () => {
    const next = otherSide(position);
    moveTo(restAt(next));
    onSetPosition(next);
  };
  const within = (dx: number) => Math.min(way, Math.max(0, rest + dx));
  const drag = {
    start: () => setDrawn(true),
    move: (dx: number) => x.setValue(within(dx)),
    end: (dx: number) => {
      setDrawn(false);
      if (Math.abs(within(dx) - rest) >= way * ENOUGH && way > 0) set();
      else moveTo(rest);
    },
  };
  // The responder lives as long as the slider and always follows the latest drawing.
  const latest = useRef(drag);
  latest.current = drag;
  const [responder] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: () => true,
      onStartShouldSetPanResponder: () => true,
      onPanResponderGrant: () => latest.current.start(),
      onPanResponderMove: (_, { dx }) => latest.current.move(dx),
      onPanResponderRelease: (_, { dx }) => latest.current.end(dx),
      onPanResponderTerminate: () => latest.current.end(0),
    }),
  );
  const [track, setTrack] = useState(0);
  const [thumb, setThumb] = useState(0);
  const measured = Math.max(0, track - thumb);
  if (measured !== way) setWay(measured);
  const drawnComponent = position === 'left' ? ltrComponent : rtlComponent;
  return (
    <ParentComponent
      style={[styles.track, style]}
      onLayout={({ nativeEvent }) => setTrack(nativeEvent.layout.width)}
    >
      <View style={[StyleSheet.absoluteFill, styles.middle, middleStyle]}>
        {isDrawn ? drawnComponent : middleComponent}
      </View>
      <Animated.View
        {...responder.panHandlers}
        accessible
        tabIndex={0}
        accessibilityRole="switch"
        accessibilityLabel={accessibilityLabel}
        aria-checked={isOn}
        aria-busy={isChanging}
        accessibilityActions={[{ name: 'activate' }]}
        onAccessibilityAction={set}
        {...onKeys({ ' ': set, [position === 'left' ? 'ArrowRight' : 'ArrowLeft']: set })}
        onLayout={({ nativeEvent }) => setThumb(nativeEvent.layout.width)}
        style={[styles.thumb, { transform: [{ translateX: x }] }]}
      >
        {thumbComponent}
      </Animated.View>
    </ParentComponent>
  );
}

/**
 * A browser would take a finger that goes sideways for the wish to leave the page, and a mouse for that
 * to mark the text.
 */
const OWN_GESTURE = { touchAction: 'none', userSelect: 'none' } as ViewStyle;

const styles = StyleSheet.create({
  track: { justifyContent: 'center', overflow: 'hidden' },
  middle: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  thumb: { alignSelf: 'flex-start', ...OWN_GESTURE },
});
