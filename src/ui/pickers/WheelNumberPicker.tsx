import { useRef, useState } from 'react';
import {
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { onKeys } from '../kit/keys';
import { Text } from '../kit/Text';
import { useTheme } from '../theme';
import { entryAt, offsetOf } from './wheel';

interface WheelNumberPickerProps<Entry extends string | number> {
  data: readonly Entry[];
  /** The height of one row. */
  height?: number;
  textStyle?: StyleProp<TextStyle>;
  /** Added to the row that holds the current value. */
  selectedTextStyle?: StyleProp<TextStyle>;
  dividerWidth?: number;
  dividerColor?: string;
  selectedValue?: Entry;
  /** Called with the entry under the middle of the window whenever the wheel turns. */
  onValueChange: (value: Entry) => void;
  accessibilityLabel?: string;
}

/** How long after a step the list may still move by itself, in ms. */
const SETTLING = 300;

const shown = (entry: string | number) =>
  typeof entry === 'number' ? String(entry).padStart(2, '0') : entry;

/** A wheel that is turned until the wanted entry stands in its middle. */
export function WheelNumberPicker<Entry extends string | number>({
  data,
  height = 45,
  textStyle,
  selectedTextStyle,
  dividerWidth = 1,
  dividerColor,
  selectedValue,
  onValueChange,
  accessibilityLabel,
}: WheelNumberPickerProps<Entry>) {
  const { theme } = useTheme();
  const list = useRef<ScrollView>(null);
  const [start] = useState(() => Math.max(0, data.indexOf(selectedValue as Entry)));
  const [current, setCurrent] = useState(start);

  const choose = (entry: number) => {
    if (entry === current) return;
    setCurrent(entry);
    onValueChange(data[entry] as Entry);
  };
  /** Where the last step has led. */
  const aim = useRef({ entry: start, until: 0 });
  const goTo = (entry: number) =>
    list.current?.scrollTo({ y: offsetOf(entry, height), animated: false });
  const stepBy = (steps: number) => {
    const entry = Math.min(data.length - 1, Math.max(0, current + steps));
    if (entry === current) return;
    aim.current = { entry, until: Date.now() + SETTLING };
    choose(entry);
    goTo(entry);
  };
  const follow = (entry: number) => {
    // A browser may go back to the row before, as the chosen one changes its text size.
    const isPushedBack = Date.now() < aim.current.until && entry !== aim.current.entry;
    if (isPushedBack) goTo(aim.current.entry);
    else choose(entry);
  };
  const [increase, decrease] = [() => stepBy(1), () => stepBy(-1)];

  const lines = {
    borderTopWidth: dividerWidth,
    borderBottomWidth: dividerWidth,
    borderColor: dividerColor ?? theme.BorderPrimary,
  };
  return (
    <View
      accessible
      tabIndex={0}
      accessibilityRole="adjustable"
      accessibilityLabel={accessibilityLabel}
      aria-valuemin={0}
      aria-valuemax={data.length - 1}
      aria-valuenow={current}
      aria-valuetext={String(data[current])}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        nativeEvent.actionName === 'increment' ? increase() : decrease()
      }
      {...onKeys({
        ArrowUp: increase,
        ArrowRight: increase,
        ArrowDown: decrease,
        ArrowLeft: decrease,
        PageUp: () => stepBy(10),
        PageDown: () => stepBy(-10),
      })}
      style={{ width: height * 1.2, height: height * 3, overflow: 'hidden' }}
    >
      <View style={[styles.band, lines, { top: height, height }]} />
      <ScrollView
        ref={list}
        // The wheel as a whole says and takes what its list would.
        aria-hidden
        tabIndex={-1}
        style={UNMOVED}
        showsVerticalScrollIndicator={false}
        contentOffset={{ x: 0, y: offsetOf(start, height) }}
        onLayout={() => goTo(current)}
        scrollEventThrottle={16}
        // It always comes to rest on a row: phones go by the interval, browsers by the children.
        snapToInterval={height}
        pagingEnabled
        decelerationRate="fast"
        onScroll={({ nativeEvent }) =>
          follow(entryAt(nativeEvent.contentOffset.y, height, data.length))
        }
      >
        <View style={{ height }} />
        {data.map((entry, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: an entry is its place on the wheel
          <View key={i} style={[styles.row, { height }]}>
            <Text style={[textStyle, i === current && selectedTextStyle]}>{shown(entry)}</Text>
          </View>
        ))}
        <View style={{ height }} />
      </ScrollView>
    </View>
  );
}

/** A browser would move the list along when the chosen row changes its text size. */
const UNMOVED = { overflowAnchor: 'none' } as ViewStyle;

const styles = StyleSheet.create({
  band: { position: 'absolute', width: '100%', pointerEvents: 'none' },
  row: { width: '100%', alignItems: 'center', justifyContent: 'center' },
});
