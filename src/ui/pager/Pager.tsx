import {
  type ReactElement,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';

export interface PagerHandle {
  /** Tells whether there was a way to go. */
  scrollTo: (index: number) => boolean;
}

export interface PagerProps {
  ref?: Ref<PagerHandle>;
  /** Each with a key. */
  pages: readonly ReactElement[];
  /** From the left edge of one page to that of the next. */
  step: number;
  /** Before the first page and after the last one. */
  inset?: number;
  first?: number;
  /** In ms; the pages turn by themselves as long as nobody touches them. */
  delay?: number;
  isTurning?: boolean;
  nextOf?: (index: number, count: number) => number;
  onIndex?: (index: number) => void;
  onSwipe?: () => void;
  style?: StyleProp<ViewStyle>;
}

const inTurn = (index: number, count: number): number => (index + 1) % count;

/** A browser would put the pages at its edge. */
const snapsAt = (inset: number) => ({ scrollPaddingLeft: inset }) as ViewStyle;

/** Pages side by side that turn by themselves, and by a finger, one at a time. */
export function Pager({
  ref,
  pages,
  step,
  inset = 0,
  first = 0,
  delay = 5000,
  isTurning = true,
  nextOf = inTurn,
  onIndex,
  onSwipe,
  style,
}: PagerProps) {
  const scroll = useRef<ScrollView>(null);
  const index = useRef(first);
  const isSwiped = useRef(false);
  /** A native list takes the finger over once that drags, and the touch ends there; browsers tell touches alone. */
  const isDragged = useRef(false);
  const [isTouched, setTouched] = useState(false);
  const count = pages.length;

  const scrollTo = (page: number) => {
    scroll.current?.scrollTo({ x: page * step, animated: true });
    return page !== index.current;
  };
  useImperativeHandle(ref, () => ({ scrollTo }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: where it begins
  useEffect(() => scroll.current?.scrollTo({ x: first * step, animated: false }), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these starts the wait anew
  useEffect(() => {
    if (!isTurning || isTouched || count < 2) return undefined;
    const timer = setInterval(() => scrollTo(nextOf(index.current, count)), delay);
    return () => clearInterval(timer);
  }, [isTurning, isTouched, count, step, delay]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    isSwiped.current = true;
    const shown = Math.round(nativeEvent.contentOffset.x / step);
    if (shown === index.current) return;
    index.current = shown;
    onIndex?.(shown);
  };
  const take = () => {
    isSwiped.current = false;
    setTouched(true);
  };
  const release = () => {
    setTouched(false);
    if (isSwiped.current) onSwipe?.();
    isSwiped.current = false;
  };
  const endTouch = () => !isDragged.current && release();
  const drag = (isBegun: boolean) => () => {
    isDragged.current = isBegun;
    if (isBegun) take();
    else release();
  };
  return (
    <ScrollView
      ref={scroll}
      horizontal
      pagingEnabled
      snapToInterval={step}
      disableIntervalMomentum
      decelerationRate="fast"
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      contentContainerStyle={{ paddingHorizontal: inset }}
      onScroll={onScroll}
      onTouchStart={take}
      onTouchEnd={endTouch}
      onTouchCancel={endTouch}
      onScrollBeginDrag={drag(true)}
      onScrollEndDrag={drag(false)}
      style={[snapsAt(inset), style]}
    >
      {pages.map((page) => (
        <View key={page.key}>{page}</View>
      ))}
    </ScrollView>
  );
}
