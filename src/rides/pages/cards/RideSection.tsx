/*
 * Draws a ride recorded by the phone as a bordered card without a map: its day, start and end
 * times, distance, optional tag and duration. What it shows comes from the RecordedRide alone, so
 * nothing in it has to be waited for. The delete button lies over the card as a sibling, not
 * inside it, so that a tap on it does not also open the ride.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GlyphName } from '../../../base/glyphs';
import { getLabel } from '../../../store';
import { getHourMin, shortDuration, stampToDate } from '../../../texts/dateTime';
import { distance, inWords } from '../../../texts/units';
import { Icon, Text, TouchableScale } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

/** A ride that the phone has recorded. */
export interface RecordedRide {
  /**
   * Identifies the ride: RideList uses it as the row's key, as rid when opening and as the item to
   * delete.
   */
  idx: number;
  vid: number;
  /**
   * Start and end are in seconds since the epoch.
   */
  sdt: number;
  edt: number;
  dst: number;
  dur: number;
  /**
   * Null, undefined and an empty string all leave the tag out of the row.
   */
  tag?: string | null;
}

function Figure({ icon, text }: { icon: GlyphName; text: string }) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.figure}>
      <Icon name={icon} size={18} color={theme.TextSecondary} />
      <Text style={Typography.m}>{text}</Text>
    </View>
  );
}

interface RideSectionProps {
  stats: RecordedRide;
  onPress: () => void;
  /**
   * Its presence is what shows the delete button; RideList passes undefined for rides that may not
   * be deleted.
   */
  onDelete?: () => void;
}

export const RideSection = memo(function RideSection({
  stats,
  onPress,
  onDelete,
}: RideSectionProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { sdt, edt, dst, dur, tag } = stats;
  // Both times go from seconds to milliseconds first, so 1700000000 becomes 1700000000000. The
  // card's date is taken from the start only, so a ride past midnight stands under the day on
  // which it began.
  const [start, end] = [sdt, edt].map((time) => getHourMin(new Date(time * 1000)));
  return (
    <View>
      <TouchableScale
        activeScale={0.99}
        rippleBackground={theme.RipplePrimary}
        onPress={onPress}
        style={styles.card}
      >
        <View style={styles.head}>
          <Text style={[Typography.m, Typography.bold]}>{stampToDate(sdt * 1000)}</Text>
          <Text style={styles.times}>{`${start} ${getLabel('TO_TEXT_LOWER')} ${end}`}</Text>
        </View>
        <View style={styles.figures}>
          <Figure icon="distance-1" text={inWords(distance(dst))} />
          {!!tag && <Text style={Typography.m}>{tag}</Text>}
          <Figure icon="stopwatch" text={shortDuration(dur)} />
        </View>
      </TouchableScale>
      {onDelete && (
        <View style={styles.delete}>
          <Icon
            name="delete"
            size={16}
            color={theme.TextSecondary}
            accessibilityLabel={getLabel('DELETE_HEADER')}
            onPress={onDelete}
          />
        </View>
      )}
    </View>
  );
});

/**
 * The head's right padding of 44 keeps its text clear of the delete icon, which takes up the
 * points from 8 to 24 from the right edge. A larger icon or another offset needs that padding
 * checked again.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      marginVertical: 8,
      borderWidth: 1,
      borderRadius: 8,
      borderColor: theme.BorderPrimary,
      overflow: 'hidden',
    },
    head: { gap: 4, padding: 12, paddingRight: 44 },
    times: { ...Typography.s, ...Typography.bold, fontStyle: 'italic', color: theme.TextSecondary },
    figures: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 8,
      marginHorizontal: 12,
      paddingVertical: 12,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderColor: theme.BorderPrimary,
    },
    figure: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    delete: { position: 'absolute', top: 16, right: 8 },
  });
