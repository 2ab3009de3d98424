/*
 * Draws one tappable ride: a map picture, with a footer laid over its lower edge that carries
 * start, distance, duration and end. The ride's own numbers come in stats and show at once, while
 * picture and addresses come in meta and may follow later. Until then a shimmer stands in for each
 * missing part, so the card can be drawn with no meta at all. RideCard works out the size from the
 * window and hands each side of the footer to End.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { EventPayloads } from '../../../base/bus';
import type { RideRecord } from '../../../host';
import { getHourMin, shortDuration } from '../../../texts/dateTime';
import { distance, inWords } from '../../../texts/units';
import { Shimmer, Text, TouchableScale } from '../../../ui/kit';
import { RideSection as Way } from '../../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

/** What the phone has drawn and looked up of a ride; each part may still be on its way. */
export type RidePicture = Partial<EventPayloads['SECTION_SNAPSHOT'][0]>;
type AddressLines = RidePicture['pointA'];

interface EndProps {
  place: AddressLines;
  /**
   * In seconds since the epoch; End multiplies by 1000 because Date counts in milliseconds.
   */
  time: number;
  isRight?: boolean;
}

function End({ place, time, isRight = false }: EndProps) {
  const { styles } = useTheme(makeStyles);
  // False for the left end, which React Native skips in a style array.
  const side = isRight && styles.right;
  return (
    <View style={styles.end}>
      {place ? (
        <>
          <Text numberOfLines={1} style={[styles.place, side]}>
            {place.line1}
          </Text>
          <Text numberOfLines={1} style={[styles.place, side]}>
            {place.line2}
          </Text>
        </>
      ) : (
        <Shimmer height={28} />
      )}
      <Text style={[styles.time, side]}>{getHourMin(new Date(time * 1000))}</Text>
    </View>
  );
}

interface RideCardProps {
  stats: RideRecord;
  /**
   * May be left out or lack any field; snap, pointA and pointB are checked one by one, so one can
   * show while the others still shimmer.
   */
  meta?: RidePicture;
  onPress: () => void;
}

/** A ride of a vehicle with a tracker: its way on the map, from where to where, how far and how long. */
export const RideCard = memo(function RideCard({ stats, meta = {}, onPress }: RideCardProps) {
  const { theme, styles } = useTheme(makeStyles);
  // The picture is twice as wide as high. In a window of 400 by 800 the height is min(184, 320) =
  // 184 and the card is 368 wide, 16 points from either side. At 1000 by 600 it is min(484, 240) =
  // 240, so the card is 480 wide.
  const window = useWindowDimensions();
  // A wide window shows more than one ride, too.
  const height = Math.min((window.width - 32) / 2, 0.4 * window.height);
  // The gradient appends 00 to this as its alpha digits, so the theme has to give a colour of six
  // hex digits here.
  const ground = theme.CardGradient2;
  return (
    <TouchableScale
      activeScale={0.99}
      rippleBackground={theme.RipplePrimary}
      onPress={onPress}
      style={[styles.card, { width: 2 * height }]}
    >
      {meta.snap ? (
        <Image source={{ uri: meta.snap }} style={{ width: '100%', height }} />
      ) : (
        <Shimmer
          height={height}
          colors={[theme.RideLoaderBackground, theme.RideLoaderForeground]}
        />
      )}
      <LinearGradient
        colors={[`${ground}00`, ground, ground]}
        // All of it lies over the picture, whose lower edge does not show.
        locations={[0.05, 0.33, 1]}
        style={styles.footer}
      >
        <End place={meta.pointA} time={stats.sdt} />
        <View style={styles.middle}>
          <Text style={styles.figure}>{inWords(distance(stats.dst))}</Text>
          <Way height={12} />
          <Text style={styles.figure}>{shortDuration(stats.dur)}</Text>
        </View>
        <End place={meta.pointB} time={stats.edt} isRight />
      </LinearGradient>
    </TouchableScale>
  );
});

/**
 * The footer's top margin of -32 pulls it over the picture and its top padding of 32 pushes the
 * text back down to the picture's edge, so the two have to change together.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      alignSelf: 'center',
      marginVertical: 8,
      borderRadius: 12,
      overflow: 'hidden',
      backgroundColor: theme.CardGradient2,
    },
    footer: {
      flexDirection: 'row',
      alignItems: 'flex-end',
      gap: 8,
      marginTop: -32,
      padding: 12,
      paddingTop: 32,
    },
    end: { width: '28%', gap: 2 },
    right: { textAlign: 'right' },
    place: { ...Typography.s, fontStyle: 'italic', color: theme.TextQuinary },
    time: { ...Typography.s, fontStyle: 'italic', color: theme.Primary },
    middle: { flex: 1, alignItems: 'center', gap: 4 },
    figure: { ...Typography.s, ...Typography.bold },
  });
