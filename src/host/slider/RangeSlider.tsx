import { Children, type ReactNode, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import {
  type GestureResponderEvent,
  PanResponder,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { onKeys } from './keys';
import { Slider, type SliderConfig, sliders, type Thumb } from './Slider';

interface RangeSliderProps {
  style?: StyleProp<ViewStyle>;
  config?: SliderConfig;
  /** The thumbs go with the finger; otherwise they go in hundredths of the track. */
  smooth?: boolean;
  /** What a screen reader calls the thumbs. */
  names: Readonly<Record<Thumb, string>>;
  onHandle?(handle: number): void;
  /** The user has drawn one of the ends, which are parts of the track from 0 to 1. */
  onRangeChange?(range: { from: number; to: number }): void;
  /** The track, the chosen stretch, the left, the right and the middle thumb, and what lies over all. */
  children: ReactNode;
}

/** Points from an end of the stretch to the thumb that hangs beside it: the playhead has room. */
const BESIDE = 18;
const TOUCH = 44;
/** Those thumbs can be touched from their inner edge outwards, also beyond the slider's own edge. */
const INNER = 10;

/** Points from a thumb's place on the track to the left edge of where it can be touched. */
const TOUCH_FROM = { from: INNER - BESIDE - TOUCH, head: -TOUCH / 2, to: BESIDE - INNER } as const;
/** Points from there to the middle of what is drawn. */
const DRAWN_AT = { from: TOUCH - INNER, head: TOUCH / 2, to: INNER } as const;

const STEPS: Readonly<Record<string, number>> = {
  ArrowLeft: -0.01,
  ArrowDown: -0.01,
  decrement: -0.01,
  ArrowRight: 0.01,
  ArrowUp: 0.01,
  increment: 0.01,
  PageDown: -0.1,
  PageUp: 0.1,
  Home: -1,
  End: 1,
};

/** A browser would leave the page with a finger that goes sideways, and mark texts with a mouse. */
const OWN_GESTURE = { touchAction: 'none', userSelect: 'none' } as ViewStyle;

interface ThumbViewProps {
  slider: Slider;
  thumb: Thumb;
  name: string;
  /** Moves the thumb to a part of the track. */
  onMove(thumb: Thumb, part: number, isSettled: boolean): void;
  /** The width of the track. */
  width: number;
  children: ReactNode;
}

function ThumbView({ slider, thumb, name, onMove, width, children }: ThumbViewProps) {
  const { subscribe } = slider;
  const part = useSyncExternalStore(subscribe, () => slider.state[thumb]);
  const place = useSyncExternalStore(subscribe, () => slider.nameOf(slider.state[thumb]));
  const isFixed = useSyncExternalStore(
    subscribe,
    () => thumb !== 'head' && !slider.state.canChoose,
  );
  const stepBy = (step: number) => onMove(thumb, slider.state[thumb] + step, true);

  const latest = useRef({ width, onMove });
  latest.current = { width, onMove };
  const [responder] = useState(() => {
    const begin = { x: 0, part: 0 };
    const move = ({ nativeEvent }: GestureResponderEvent, isSettled: boolean) => {
      const way = (nativeEvent.pageX - begin.x) / (latest.current.width || Infinity);
      latest.current.onMove(thumb, begin.part + way, isSettled);
    };
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: (event) => {
        Object.assign(begin, { x: event.nativeEvent.pageX, part: slider.state[thumb] });
        move(event, false);
      },
      onPanResponderMove: (event) => move(event, false),
      onPanResponderRelease: (event) => move(event, true),
      onPanResponderTerminate: () => latest.current.onMove(thumb, slider.state[thumb], true),
    });
  });

  return (
    <View
      {...responder.panHandlers}
      accessible
      tabIndex={0}
      accessibilityRole="adjustable"
      accessibilityLabel={name}
      aria-disabled={isFixed}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(part * 100)}
      aria-valuetext={place}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => stepBy(STEPS[nativeEvent.actionName] ?? 0)}
      {...onKeys((key) => {
        const step = STEPS[key];
        if (step) stepBy(step);
        return !!step;
      })}
      style={[
        styles.thumb,
        thumb !== 'head' && styles.end,
        { left: `${part * 100}%`, marginLeft: TOUCH_FROM[thumb] },
      ]}
    >
      <View style={[styles.drawn, { left: DRAWN_AT[thumb] - TOUCH / 2 }]}>{children}</View>
    </View>
  );
}

function Stretch({ slider, children }: { slider: Slider; children: ReactNode }) {
  const from = useSyncExternalStore(slider.subscribe, () => slider.state.from);
  const to = useSyncExternalStore(slider.subscribe, () => slider.state.to);
  return (
    <View style={[styles.layer, { left: `${from * 100}%`, right: `${(1 - to) * 100}%` }]}>
      {children}
    </View>
  );
}

/** Two thumbs that choose a stretch of a track, and one for the place that is played. */
export function RangeSlider({
  style,
  config,
  smooth = true,
  names,
  onHandle,
  onRangeChange,
  children,
}: RangeSliderProps) {
  const [slider] = useState(() => new Slider(config));
  const [width, setWidth] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a slider is registered once
  useEffect(() => {
    const { handle, unregister } = sliders.register(slider);
    onHandle?.(handle);
    return unregister;
  }, []);

  const move = (thumb: Thumb, part: number, isSettled: boolean) => {
    slider.move(thumb, smooth ? part : Math.round(part * 100) / 100, isSettled);
    const { from, to, canChoose } = slider.state;
    if (thumb !== 'head' && canChoose) onRangeChange?.({ from, to });
  };
  const [track, range, left, right, middle, overlay] = Children.toArray(children);
  const thumbs = { from: left, head: middle, to: right };
  return (
    <View style={[styles.slider, style]}>
      <View style={styles.track} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        <View style={styles.layer}>{track}</View>
        <Stretch slider={slider}>{range}</Stretch>
        <View style={styles.layer}>{overlay}</View>
        {(['from', 'head', 'to'] as const).map((thumb) => (
          <ThumbView
            key={thumb}
            slider={slider}
            thumb={thumb}
            name={names[thumb]}
            onMove={move}
            width={width}
          >
            {thumbs[thumb]}
          </ThumbView>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  slider: { height: TOUCH, paddingHorizontal: BESIDE + INNER },
  track: { flex: 1, minHeight: TOUCH },
  layer: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    right: 0,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  thumb: { position: 'absolute', top: 0, width: TOUCH, height: TOUCH, ...OWN_GESTURE },
  end: { zIndex: 1 },
  drawn: {
    position: 'absolute',
    width: TOUCH,
    height: TOUCH,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
