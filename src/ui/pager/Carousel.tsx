/*
 * Lays its screens out in a `Pager` and draws a row of marks below, one for each screen. The
 * `Pager` does the turning and reports each new index; the carousel keeps that index as state,
 * which decides the mark that stands out, and then passes it on to the caller.
 */
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../kit';
import { type ThemePalette, Typography, useTheme } from '../theme';
import { Pager, type PagerProps } from './Pager';

interface CarouselProps extends Pick<PagerProps, 'isTurning' | 'onIndex' | 'onSwipe'> {
  /** Each with a key. */
  screens: readonly ReactElement[];
  /** Of one page. */
  width: number;
  /** In ms. */
  delay?: number;
  /** Says which page is shown; otherwise a dot does. */
  numbering?: boolean;
}

/** A few pictures or pages of a guide, of which one is shown at a time. */
export function Carousel({ screens, width, numbering = true, onIndex, ...pager }: CarouselProps) {
  const { styles } = useTheme(makeStyles);
  const [current, setCurrent] = useState(0);
  // With three screens and `current` at 1 the mark reads 2/3, between two dots.
  const count = screens.length;
  return (
    <View style={styles.carousel}>
      <Pager
        {...pager}
        pages={screens}
        step={width}
        onIndex={(index) => {
          // The `Pager` holds its index in a ref and doesn't draw anew when it changes, so without
          // this state the marks would stay at the first screen.
          setCurrent(index);
          onIndex?.(index);
        }}
        style={{ width }}
      />
      <View accessibilityLiveRegion="polite" style={styles.marks}>
        {screens.map(({ key }, index) =>
          index === current && numbering ? (
            <Text key={key} style={styles.number}>{`${index + 1}/${count}`}</Text>
          ) : (
            <View key={key} style={[styles.dot, index === current && styles.current]} />
          ),
        )}
      </View>
    </View>
  );
}

/**
 * A dot takes 6 and twice 4, so 14 across, and the current one differs in colour alone; without
 * numbering the row therefore keeps its width as pages turn.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    carousel: { width: '100%', alignItems: 'center' },
    marks: { flexDirection: 'row', alignItems: 'center', marginVertical: 10 },
    dot: {
      width: 6,
      height: 6,
      marginHorizontal: 4,
      borderRadius: 3,
      backgroundColor: theme.DisabledTertiary,
    },
    current: { backgroundColor: theme.TextPrimary },
    number: {
      ...Typography.bold,
      fontSize: 8,
      paddingHorizontal: 6,
      paddingVertical: 1,
      borderRadius: 10,
      overflow: 'hidden',
      color: theme.TextInverted,
      backgroundColor: theme.TextPrimary,
    },
  });
