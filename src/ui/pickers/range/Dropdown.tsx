/*
 * Draws the options as a panel that unfolds where it stands, and lets a parent turn it through a
 * ref. Opening, closing and toggling all pass through one function, which updates the state and
 * reports the change; an effect then animates size and opacity. The rows stay mounted while the
 * panel is closed, but they are disabled and hidden from assistive technology.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Text, Touchable } from '../../kit';
import { type ThemePalette, Typography, useTheme } from '../../theme';

/** A range of time to choose. */
export interface RangeOption {
  /** What the field says once it is chosen, and what stands in the list. */
  label: string;
  /**
   * Also the key under which the action is looked up, so it has to differ between options.
   */
  listLabel: string;
  /** In epoch milliseconds; 0 begins with the first record there is. */
  fromTs: number;
  toTs: number;
  /** The analytics event of its choice. */
  analyticsId?: string;
}
/**
 * The order of the keys is the order of the rows; JavaScript puts integer-like keys first.
 */
export type RangeOptions = Readonly<Record<string, RangeOption>>;

export interface DropdownHandle {
  open(): void;
  close(): void;
  toggle(): void;
}

interface DropdownProps {
  options: RangeOptions;
  /** What each choice does, by its text. */
  actions: Readonly<Record<string, () => void>>;
  /**
   * A key of the options, not a text from the list.
   */
  selected: string;
  /**
   * Called only when the state really changes, not when an open list is opened again.
   */
  onPickerChange?: (isOpen: boolean) => void;
  /**
   * Applied last, so it can override the panel's own styles, even the animated size.
   */
  containerStyle?: StyleProp<ViewStyle>;
  ref?: Ref<DropdownHandle>;
}

/**
 * Both the styles and the unfolded height use these: five rows need 5 × 32 + 2 × 8 = 176.
 */
const ROW = 32;
const MARGIN = 8;
const WIDTH = 175;

/** A list that unfolds in its place. */
export function Dropdown({
  options,
  actions,
  selected,
  onPickerChange,
  containerStyle,
  ref,
}: DropdownProps) {
  const { styles } = useTheme(makeStyles);
  const [isOpen, setOpen] = useState(false);
  // Changes at once, whereas `isOpen` waits for the next render; two toggles in a row therefore
  // cancel each other out.
  const isDrawnOpen = useRef(isOpen);
  const [size] = useState(() => new Animated.Value(0));
  const [opacity] = useState(() => new Animated.Value(0));
  const turn = (open: boolean) => {
    if (open === isDrawnOpen.current) return;
    isDrawnOpen.current = open;
    setOpen(open);
    onPickerChange?.(open);
  };
  const handle: DropdownHandle = {
    open: () => turn(true),
    close: () => turn(false),
    toggle: () => turn(!isDrawnOpen.current),
  };
  // Without a dependency list the handle is renewed after each render, so it calls the current
  // onPickerChange.
  useImperativeHandle(ref, () => handle);
  useEffect(() => {
    const toValue = isOpen ? 1 : 0;
    // The native driver can't animate width and height, hence `useNativeDriver: false` for both.
    const unfolding = Animated.parallel([
      Animated.spring(size, { toValue, damping: 10, mass: 0.4, useNativeDriver: false }),
      Animated.timing(opacity, { toValue, duration: 200, useNativeDriver: false }),
    ]);
    unfolding.start();
    // A turn in mid-animation stops the old run, and the new one goes on from the values reached.
    return () => unfolding.stop();
  }, [isOpen, size, opacity]);

  const rows = Object.entries(options);
  // Maps progress to a length: at 0.5 the width is 87.5 of 175.
  const upTo = (full: number) => size.interpolate({ inputRange: [0, 1], outputRange: [0, full] });
  return (
    <Animated.View
      accessibilityRole="radiogroup"
      aria-hidden={!isOpen}
      style={[
        styles.panel,
        { opacity, width: upTo(WIDTH), height: upTo(rows.length * ROW + 2 * MARGIN) },
        !isOpen && styles.closed,
        containerStyle,
      ]}
    >
      {rows.map(([key, { listLabel }]) => (
        <Touchable
          key={key}
          accessibilityRole="radio"
          aria-checked={key === selected}
          disabled={!isOpen}
          onPress={() => {
            // The action runs before the list closes; a text without an action just closes it.
            actions[listLabel]?.();
            handle.close();
          }}
          style={[styles.row, key === selected && styles.chosen]}
        >
          <Text numberOfLines={1} style={[styles.text, key === selected && styles.chosenText]}>
            {listLabel}
          </Text>
        </Touchable>
      ))}
    </Animated.View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    panel: {
      position: 'absolute',
      top: 24,
      zIndex: 1,
      paddingVertical: MARGIN,
      borderRadius: 8,
      overflow: 'hidden',
      backgroundColor: theme.CardTertiary,
    },
    closed: { pointerEvents: 'none' },
    row: { height: ROW, justifyContent: 'center', paddingHorizontal: 12 },
    chosen: { backgroundColor: theme.Secondary },
    text: { ...Typography.m, ...Typography.medium, color: theme.TextSecondary },
    chosenText: { color: theme.ConstantBlack90 },
  });
