/*
 * Draws one day as a card whose height follows from the window and `hasFuel` alone, so that the
 * list can place rows without measuring them. The styles and `heightOf` share the same constants
 * for this and have to change together. `usePicture` asks for the map once the row is in view and
 * again when the day, the colour or the look of the maps changes. Presses leave through `onTap`
 * with the first second of the day; the row itself changes no data.
 */
import { memo, useEffect, useState, useSyncExternalStore } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { pictureOfDay } from '../rideStore/days';
import { mapLook } from '../rideStore/drawing';
import { type NotedDay, notedDays } from '../rideStore/notedDays';
import { today } from '../today';
import { dateOf, distanceOf, durationOf, fuelOf } from './format';
import type { ListTexts } from './texts';
import type { ListTap } from './types';

/**
 * Above and below each card. Margins do not collapse in React Native, so two cards are 16 apart
 * and `heightOf` counts it twice.
 */
const GAP = 8;
const SIDE = 16;
const FOOTER = 76;
/** The line about fuel. */
const FUEL = 26;

/** A row leaves room for others in a wide window, too. */
export const rowWidth = (window: { width: number; height: number }): number =>
  Math.min(window.width, Math.round(0.8 * window.height) + 2 * SIDE);

/**
 * Half as high as the card is wide. In a window 400 wide and 800 high the row is 400 wide and the
 * picture (400 - 32) / 2 = 184 high; the row takes 184 + 76 + 16 = 276, or 302 with fuel.
 */
const pictureHeight = (width: number) => Math.round((width - 2 * SIDE) / 2);
/** With this the list knows where each row is before it is drawn. */
export const heightOf = (width: number, hasFuel: boolean): number =>
  pictureHeight(width) + FOOTER + (hasFuel ? FUEL : 0) + 2 * GAP;

interface DayRowProps {
  vid: number;
  /**
   * `memo` and the effect in `usePicture` compare this by identity: an equal copy would draw the
   * row and ask for its picture again.
   */
  day: NotedDay;
  texts: ListTexts;
  colors: Readonly<Record<string, string>>;
  hasFuel: boolean;
  isCaptured: boolean;
  /** The picture is drawn once somebody can see it. */
  isInView: boolean;
  width: number;
  /**
   * Has to stay the same function between drawings, or `memo` spares nothing.
   */
  onTap: (tap: ListTap) => void;
}

/**
 * Gives the picture found last. A row that leaves the view stops asking but keeps its `uri`, so
 * while it stays mounted it shows the old picture until a new answer comes.
 */
function usePicture(vid: number, day: NotedDay, color: string | undefined, isInView: boolean) {
  const [uri, setUri] = useState<string>();
  // Not handed to `pictureOfDay`: a new style only makes the effect run again.
  const mapStyle = useSyncExternalStore(mapLook.subscribe, () => mapLook.get().mapStyle);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a picture is drawn as the maps look
  useEffect(() => {
    if (!isInView) return undefined;
    // Belongs to one run of the effect. After the cleanup a late answer is dropped, so a picture
    // in an earlier colour can't replace a newer one.
    let isWanted = true;
    // True only after an answer without a picture or a failure; while a question is open, a change
    // of the days does not ask a second time.
    let isMissing = false;
    const ask = () => {
      isMissing = false;
      pictureOfDay(vid, day, color)
        .then((found) => {
          isMissing = !found;
          if (isWanted) setUri(found);
        })
        .catch((error) => {
          isMissing = true;
          console.warn('A day has no picture', error);
        });
    };
    ask();
    // The way may have been out of reach.
    const stopListening = notedDays.onChange((changed) => {
      if (isMissing && changed === vid) ask();
    });
    return () => {
      isWanted = false;
      stopListening();
    };
  }, [vid, day, color, isInView, mapStyle]);
  return uri;
}

/** A day: its way on the map, and what it amounts to. */
export const DayRow = memo(function DayRow({
  vid,
  day,
  texts,
  colors,
  hasFuel,
  isCaptured,
  isInView,
  width,
  onTap,
}: DayRowProps) {
  // Only this colour is handed on, so a theme that differs in others asks for no new picture.
  const uri = usePicture(vid, day, colors.Primary, isInView);
  // After midnight the latest day is no longer called so.
  useSyncExternalStore(today.subscribe, today.get);
  // Makes a handler for each button; `onTap` is called at the press, not while drawing.
  const tap = (action: ListTap['action']) => () => onTap({ action, sdt: day.start });
  const [date, weekday] = dateOf(day.start, texts);
  const [distance, duration] = [distanceOf(day.dst, texts), durationOf(day.dur, texts)];
  // Undefined also when price or mileage are unknown; the row then offers the `updateFuel` button
  // in place of the figures.
  const fuel = hasFuel ? fuelOf(day, texts) : undefined;
  // Each glyph once: two rides by bus and one without a type give a single glyph. Types without a
  // glyph add an empty list, which `flatMap` drops, and a day without `rides` gives an empty set.
  const transports = new Set(
    day.rides?.flatMap(({ pubTransType }) => texts.pubTransTypes[pubTransType ?? ''] ?? []),
  );
  const primary = { color: colors.TextPrimary };
  const secondary = { color: colors.TextSecondary };
  const accent = { color: colors.Primary };
  return (
    <View style={[styles.card, { width: width - 2 * SIDE, backgroundColor: colors.CardPrimary }]}>
      <Pressable
        role="button"
        accessibilityLabel={[date, weekday, distance, duration].join(' ')}
        onPress={tap('rideTap')}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <View
          style={{ height: pictureHeight(width), backgroundColor: colors.RideLoaderBackground }}
        >
          {uri && <Image source={{ uri }} style={StyleSheet.absoluteFill} resizeMode="cover" />}
        </View>
        <View style={[styles.footer, hasFuel && styles.aboveFuel]}>
          <View style={styles.line}>
            {/* The blanks keep the words apart for whoever has them read out. */}
            <Text style={[styles.date, primary]}>{`${date} `}</Text>
            <Text style={[styles.small, secondary]}>{`${weekday} `}</Text>
          </View>
          <View style={styles.line}>
            <Text style={[styles.figure, primary]}>{`${distance} `}</Text>
            <Text style={[styles.figure, primary]}>{duration}</Text>
            {[...transports].map((glyph) => (
              <Text key={glyph} aria-hidden style={[styles.glyph, secondary]}>
                {glyph}
              </Text>
            ))}
          </View>
        </View>
      </Pressable>
      <Pressable
        role="button"
        accessibilityLabel={`${texts.showRides}: ${day.rideCount}`}
        onPress={tap('viewRides')}
        style={({ pressed }) => [
          styles.count,
          { top: pictureHeight(width) },
          pressed && styles.pressed,
        ]}
      >
        <Text aria-hidden style={[styles.glyph, accent]}>
          {texts.rideIcon}
        </Text>
        <Text style={[styles.figure, styles.strong, accent]}>{day.rideCount}</Text>
      </Pressable>
      {hasFuel &&
        (fuel ? (
          <Text style={[styles.fuel, styles.small, secondary]}>{fuel}</Text>
        ) : (
          <Pressable role="button" onPress={tap('updateFuel')} hitSlop={8} style={styles.fuel}>
            <Text style={[styles.small, styles.strong, accent]}>{texts.updateFuel}</Text>
          </Pressable>
        ))}
      {isCaptured && (
        <Text aria-hidden style={[styles.corner, styles.left, accent]}>
          {texts.topLeftIcon}
        </Text>
      )}
      {day.rides && (
        <Pressable
          role="button"
          accessibilityLabel={texts.deleteRides}
          onPress={tap('topRightIcon')}
          style={[styles.delete, { backgroundColor: colors.CardPrimary }]}
        >
          <Text aria-hidden style={[styles.glyph, secondary]}>
            {texts.topRightIcon}
          </Text>
        </Pressable>
      )}
    </View>
  );
});

/**
 * Bold is a font family of its own here, so `strong` changes the family and sets no `fontWeight`.
 */
const REGULAR = { fontFamily: 'NunitoSans-regular' };
const BOLD = { fontFamily: 'NunitoSans-bold' };
const GLYPH = { fontFamily: 'fontello', fontSize: 16 };

/**
 * With fuel the footer is 76 + 26 = 102 high and pads 26 at the bottom, so its words stay centred
 * in the upper 76 and the fuel line lies over the free strip. `count` and `delete` lie over the
 * large button as its siblings, not inside it, so a press on them is not a `rideTap` as well.
 */
const styles = StyleSheet.create({
  card: { alignSelf: 'center', marginVertical: GAP, borderRadius: 12, overflow: 'hidden' },
  pressed: { opacity: 0.6 },
  footer: { height: FOOTER, paddingHorizontal: 12, justifyContent: 'center', gap: 8 },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 12 },
  date: { ...BOLD, fontSize: 16, lineHeight: 20 },
  figure: { ...REGULAR, fontSize: 14, lineHeight: 18 },
  small: { ...REGULAR, fontSize: 12, lineHeight: 16 },
  strong: BOLD,
  glyph: GLYPH,
  aboveFuel: { height: FOOTER + FUEL, paddingBottom: FUEL },
  fuel: { position: 'absolute', left: 12, right: 12, bottom: 12 },
  count: {
    position: 'absolute',
    right: 0,
    height: 48,
    minWidth: 48,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 6,
  },
  corner: { ...GLYPH, position: 'absolute', top: 12 },
  left: { left: 12 },
  delete: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
