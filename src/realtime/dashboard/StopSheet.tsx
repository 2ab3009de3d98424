import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, PanResponder, StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { Touchable } from '../../ui/kit';
import { type ThemePalette, useTheme } from '../../ui/theme';

export interface StopSheetHandle {
  /** The stop at which the sheet stands or to which it is on its way. */
  readonly currentIndex: number;
  changeIndex(stop: number, reason: string, onThere?: () => void): void;
}

interface StopSheetProps {
  ref?: Ref<StopSheetHandle>;
  /** How much of the sheet is to be seen at each stop, the lowest first. */
  stops: readonly number[];
  maxStop: number;
  /** Follows the height of what is to be seen. */
  height: Animated.Value;
  onSettle: (stop: number, reason: string) => void;
  children: ReactNode;
}

export const INITIAL_STOP = 1;

/** So many points make a drag out of a touch. */
const SLOP = 6;
/** Where a throw would end decides about the stop: so many ms are looked ahead. */
const AHEAD = 160;

const nearest = (stops: readonly number[], height: number) =>
  stops.reduce(
    (best, stop, i) => (Math.abs(stop - height) < Math.abs(stops[best]! - height) ? i : best),
    0,
  );

/** A sheet over the lower edge that can be dragged and thrown to its stops. */
export function StopSheet({
  ref,
  stops,
  maxStop,
  height,
  onSettle,
  children,
}: StopSheetProps) {
  const { styles } = useTheme(makeStyles);
  const [stop, setStop] = useState(INITIAL_STOP);
  const top = stops[stops.length - 1]!;

  const moveTo = (index: number, reason: string, onThere?: () => void) => {
    const next = Math.min(index, maxStop);
    setStop(next);
    Animated.spring(height, {
      toValue: stops[next]!,
      tension: 60,
      friction: 11,
      overshootClamping: true,
      useNativeDriver: true,
    }).start(({ finished }) => {
      if (!finished) return;
      onSettle(next, reason);
      onThere?.();
    });
  };
  useImperativeHandle(ref, () => ({ currentIndex: stop, changeIndex: moveTo }));

  // A window of another size, or a vehicle with less to show.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only these move the sheet by themselves
  useEffect(() => {
    if (stop > maxStop) moveTo(maxStop, 'limit');
    else height.setValue(stops[stop]!);
  }, [maxStop, stops.join()]);

  const drag = useRef({ from: 0, moveTo, stops, maxStop, stop });
  Object.assign(drag.current, { moveTo, stops, maxStop, stop });
  const [responder] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) =>
        Math.abs(dy) > SLOP && Math.abs(dy) > Math.abs(dx),
      onPanResponderGrant: () => {
        const { current } = drag;
        current.from = current.stops[current.stop]!;
        height.stopAnimation((value) => {
          current.from = value;
        });
      },
      onPanResponderMove: (_, { dy }) => {
        const { from, stops: all, maxStop: last } = drag.current;
        height.setValue(Math.max(all[0]!, Math.min(all[last]!, from - dy)));
      },
      onPanResponderRelease: (_, { dy, vy }) => {
        const { from, stops: all, maxStop: last } = drag.current;
        const end = from - dy - vy * AHEAD;
        drag.current.moveTo(nearest(all.slice(0, last + 1), end), 'swipe');
      },
      onPanResponderTerminate: () => drag.current.moveTo(drag.current.stop, 'swipe'),
    }),
  );

  const isOpen = stop === maxStop;
  return (
    <Animated.View
      {...responder.panHandlers}
      style={[
        styles.sheet,
        { height: top, transform: [{ translateY: Animated.subtract(top, height) }] },
      ]}
    >
      <Touchable
        accessibilityLabel={getLabel(isOpen ? 'SHOW_LESS' : 'SHOW_MORE')}
        aria-expanded={stop > 0}
        activeOpacity={0.6}
        onPress={() => moveTo(isOpen ? INITIAL_STOP : stop + 1, 'tap')}
        style={styles.grip}
      >
        <View style={styles.handle} />
      </Touchable>
      {children}
    </Animated.View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    sheet: {
      position: 'absolute',
      right: 0,
      bottom: 0,
      left: 0,
      borderTopLeftRadius: 20,
      borderTopRightRadius: 20,
      backgroundColor: theme.BackgroundQuaternary,
      boxShadow: '0 -4px 16px #00000033',
    },
    grip: {
      position: 'absolute',
      zIndex: 1,
      top: 0,
      alignSelf: 'center',
      alignItems: 'center',
      width: 88,
      height: 24,
      paddingTop: 6,
    },
    handle: { width: 36, height: 4, borderRadius: 2, backgroundColor: theme.BorderPrimary },
  });
