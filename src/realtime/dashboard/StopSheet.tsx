import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { Touchable, verticalDrag } from '../../ui/kit';
import { Conventions, type ThemePalette, useTheme } from '../../ui/theme';

export interface StopSheetHandle {
  /** The stop at which the sheet stands or to which it is on its way. */
  readonly currentIndex: number;
  changeIndex(stop: number, reason: string, onThere?: () => void): void;
}

interface StopSheetProps {
  ref?: Ref<StopSheetHandle>;
  /** How much of the sheet is to be seen at each stop, the lowest first; two may be the same. */
  stops: readonly number[];
  maxStop: number;
  /** Follows the height of what is to be seen. */
  height: Animated.Value;
  onSettle: (stop: number, reason: string) => void;
  /** What comes into view with each stop, from the second one on. */
  sections: readonly ReactNode[];
  /** Lies over the sheet. */
  children?: ReactNode;
}

const INITIAL_STOP = 1;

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
  sections,
  children,
}: StopSheetProps) {
  const { styles } = useTheme(makeStyles);
  const [stop, setStop] = useState(INITIAL_STOP);
  /** The highest stop of which something may be in view while the sheet moves. */
  const [reach, setReach] = useState(INITIAL_STOP);
  const top = stops[stops.length - 1]!;

  const moveTo = (next: number, reason: string, onThere?: () => void) => {
    setStop(next);
    setReach(Math.max(reach, next));
    Animated.spring(height, {
      toValue: stops[next]!,
      tension: 60,
      friction: 11,
      overshootClamping: true,
      // What nobody sees any more is not waited for.
      restDisplacementThreshold: 0.5,
      restSpeedThreshold: 10,
      useNativeDriver: true,
    }).start(({ finished }) => {
      if (!finished) return;
      setReach(next);
      onSettle(next, reason);
      onThere?.();
    });
  };
  useImperativeHandle(ref, () => ({ currentIndex: stop, changeIndex: moveTo }));

  // biome-ignore lint/correctness/useExhaustiveDependencies: when there is less to show than before
  useEffect(() => {
    if (stop > maxStop) moveTo(maxStop, 'limit');
  }, [maxStop]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: when the window has another size
  useEffect(() => height.setValue(stops[stop]!), [top]);

  /** The height at which the finger has taken the sheet. */
  const held = useRef(0);
  const within = (value: number) => Math.max(stops[0]!, Math.min(stops[maxStop]!, value));
  const drag = {
    canStart: (dx: number, dy: number) => Math.abs(dy) > SLOP && Math.abs(dy) > Math.abs(dx),
    start() {
      setReach(maxStop);
      height.stopAnimation((value) => {
        held.current = value;
      });
    },
    move: (dy: number) => height.setValue(within(held.current - dy)),
    end: (dy: number, speed: number) =>
      moveTo(nearest(stops.slice(0, maxStop + 1), held.current - dy - speed * AHEAD), 'swipe'),
    cancel: () => moveTo(stop, 'swipe'),
  };
  // The finger always follows the latest drawing.
  const latest = useRef(drag);
  latest.current = drag;
  const [panHandlers] = useState(() => verticalDrag(() => latest.current));

  const isOpen = stop === maxStop;
  const toggle = () =>
    moveTo(isOpen ? INITIAL_STOP : stops.findIndex((one) => one > stops[stop]!), 'tap');
  return (
    <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      <Animated.View
        {...panHandlers}
        style={[
          styles.sheet,
          { height: top, transform: [{ translateY: Animated.subtract(top, height) }] },
        ]}
      >
        <Touchable
          accessibilityLabel={getLabel(isOpen ? 'SHOW_LESS' : 'SHOW_MORE')}
          aria-expanded={stop > 0}
          activeOpacity={0.6}
          onPress={toggle}
          style={styles.grip}
        >
          <View style={styles.handle} />
        </Touchable>
        {sections.map((section, i) => {
          const above = i === 0 ? 0 : stops[i]!;
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: a section is its place
            <View key={i} style={[styles.section, { height: stops[i + 1]! - above }]}>
              {i < reach && section}
            </View>
          );
        })}
        {children}
      </Animated.View>
    </View>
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
      // A mouse that selects a text no longer drags.
      userSelect: 'none',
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
    section: { paddingHorizontal: Conventions.containerPadding },
  });
