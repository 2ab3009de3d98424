/*
 * Shows one of five live figures in a window one row high and moves a strip of all of them behind
 * it. The position is React state, the strip an animated value that springs after it. A tap on a
 * chevron stores the key of the new figure, so the next mount starts there. The figures themselves
 * come in from outside and are only formatted here.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel, type LabelKey, Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { durationParts } from '../../texts/dateTime';
import { distance, speed } from '../../texts/units';
import { Icon, Touchable } from '../../ui/kit';
import { type ThemePalette, useTheme } from '../../ui/theme';
import { Figure, type Parts } from './Figure';
import type { Figures } from './figures';

const { DASHBOARD_ACTIVE_STAT } = REALM_KEY_VALUE_KEYS;

/**
 * speed gives one value with its unit; the outer brackets make that pair the only part of the
 * figure.
 */
const wholeSpeed = (kmPerHour: number): Parts => [speed(kmPerHour, 0)];

/** The figures in the order of the strip. */
const STATS: readonly {
  key: keyof Figures;
  caption: LabelKey;
  parts: (value: number) => Parts;
}[] = [
  { key: 'spd', caption: 'CURR_SPEED_TEXT', parts: wholeSpeed },
  { key: 'ignOnDist', caption: 'DISTANCE_TEXT', parts: (km) => [distance(km * 1000)] },
  { key: 'dur', caption: 'DURATION', parts: durationParts },
  { key: 'avs', caption: 'MEAN_SPEED', parts: wholeSpeed },
  { key: 'tps', caption: 'TOP_SPEED_TEXT', parts: wholeSpeed },
];

const UNKNOWN: Parts = [['–', '']];

/**
 * Row, window and shift of the strip share this height. If one of them differed, the strip would
 * come to rest between two figures.
 */
const ROW = 38;

/** The figure that the user looked at last; a key of another version shows the first one. */
const storedPosition = () =>
  Math.max(
    0,
    STATS.findIndex(({ key }) => key === Realm.getValueFromKeyValue(DASHBOARD_ACTIVE_STAT)),
  );

/** One live figure at a time; two chevrons step through them. */
export function LiveStats({ stats }: { stats: Figures }) {
  const { theme, styles } = useTheme(makeStyles);
  const [position, setPosition] = useState(storedPosition);
  // Starts at the stored position, so the strip does not travel on the first drawing. The
  // initialiser keeps one animated value for the life of the component.
  const [strip] = useState(() => new Animated.Value(position));
  useEffect(() => {
    const spring = Animated.spring(strip, {
      toValue: position,
      velocity: 0.1,
      tension: 40,
      friction: 5,
      useNativeDriver: true,
    });
    spring.start();
    // Stops the running spring before the next one starts, and also on unmount.
    return () => spring.stop();
  }, [strip, position]);

  const step = (by: 1 | -1) => {
    const { dashboard_liveUp, dashboard_liveDown } = CL.analyticsEvents.button_click;
    CL.logCustom(by < 0 ? dashboard_liveUp : dashboard_liveDown);
    // Adding the length keeps the remainder from going negative: from 0 upwards it is (0 - 1 + 5)
    // % 5 = 4, and from 4 downwards 5 % 5 = 0.
    const next = (position + by + STATS.length) % STATS.length;
    // The key is stored rather than the position, so another order of STATS still finds the same
    // figure.
    Realm.setKeyValue(DASHBOARD_ACTIVE_STAT, STATS[next]!.key);
    setPosition(next);
  };
  const chevron = (glyph: string, label: LabelKey, by: 1 | -1) => (
    <Touchable
      accessibilityLabel={getLabel(label)}
      // Each reaches as far as the other one lets it.
      hitSlop={{ left: 20, right: 20, top: by < 0 ? 20 : 4, bottom: by < 0 ? 4 : 20 }}
      onPress={() => step(by)}
      style={styles.chevron}
    >
      <Icon name={glyph} size={6} color={theme.TextPrimary} />
    </Touchable>
  );
  const last = STATS.length - 1;
  // With five figures, 0 to 4 maps to 0 to -152, so position 2 shifts the strip by -76. At the
  // ends the spring may swing a little past the range, which interpolate follows by default.
  const translateY = strip.interpolate({
    inputRange: [0, last],
    outputRange: [0, -last * ROW],
  });
  return (
    <View style={styles.block}>
      <View style={styles.window}>
        <Animated.View style={{ transform: [{ translateY }] }}>
          {STATS.map(({ key, caption, parts }, i) => {
            // Only undefined becomes a dash; a value of 0, as when standing still, is formatted
            // like any other.
            const value = stats[key];
            return (
              <View key={key} aria-hidden={i !== position} style={styles.row}>
                <Figure
                  size={20}
                  parts={value === undefined ? UNKNOWN : parts(value)}
                  caption={getLabel(caption)}
                />
              </View>
            );
          })}
        </Animated.View>
      </View>
      <View style={styles.chevrons}>
        {chevron('chevron-up', 'PREVIOUS_FIGURE', -1)}
        {chevron('chevron-down', 'NEXT_FIGURE', 1)}
      </View>
    </View>
  );
}

/**
 * The block is 40 high and holds two chevrons of 16, which leaves 8 between them. Their inner
 * hitSlop of 4 each fills that gap without overlapping, so change these sizes together.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    block: { flexDirection: 'row', width: 126, height: 40 },
    window: { flex: 1, height: ROW, overflow: 'hidden' },
    // Indian letters reach above their line, into the row before.
    row: { height: ROW, justifyContent: 'flex-end', overflow: 'hidden' },
    chevrons: { justifyContent: 'space-between' },
    chevron: {
      width: 16,
      height: 16,
      borderRadius: 4,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.CardTertiary,
    },
  });
