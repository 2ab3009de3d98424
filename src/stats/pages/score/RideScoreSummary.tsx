/*
 * Shows the score of a range as a ring, the distance below it and a row for each kind of driving
 * event. The score is turned into a band once, and its title and colour serve the ring and, by way
 * of `inkOf`, the counts in the rows. Pressing a row logs the tap and opens the page of that event
 * with the same totals and range.
 */
import { StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { getLabel, type LabelKey } from '../../../store';
import { DRIVING_EVENT_KEYS, isTwoWheeler } from '../../../store/constants';
import { getStatLabel } from '../../../texts/statLabels';
import { Text } from '../../../ui/kit';
import { useNavigation } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import type { EventCounts } from '../../days/events';
import type { Span } from '../../range/ranges';
import { getRidingScoreData } from '../bands';
import type { ShownTotals } from '../change';
import { inkOf } from '../charts/ink';
import { type EventKey, eventIcon } from '../events/rules';
import { useStatsVehicle } from '../useStatsVehicle';
import { AnimatedProgress } from './AnimatedProgress';
import { ScoreCard } from './ScoreCard';

/**
 * The order here is the order of the rows. The key finds the count, the icon and the route's type;
 * the title is a separate label key, and the two may differ, as in SUDDEN_BRAKE and
 * SUDDEN_BRAKING.
 */
const EVENTS: readonly (readonly [key: EventKey, title: LabelKey])[] = [
  ['HARSH_ACCELERATION', 'HARSH_ACC'],
  ['SUDDEN_BRAKE', 'SUDDEN_BRAKING'],
  ['SHARP_TURN', 'SHARP_TURN'],
  ['OVERSPEED', 'OVER_SPD'],
];

interface RideScoreSummaryProps {
  /**
   * Handed on whole to the event page; here only its distance is read.
   */
  stats: ShownTotals;
  /**
   * Taken as 100 when absent, so a caller that does not know the score must decide first whether
   * to show this card.
   */
  score?: number;
  /**
   * A kind without an entry is shown as 0 and also passed on as 0.
   */
  counts?: Partial<EventCounts>;
  /** What the figures are about. */
  range: Span;
}

/** How well a vehicle was ridden, how far, and what went wrong on the way. */
export function RideScoreSummary({
  stats,
  score = 100,
  counts = {},
  range,
}: RideScoreSummaryProps) {
  const { theme, isDarkTheme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  const isBike = isTwoWheeler(useStatsVehicle()?.typ);
  // The band comes from the exact score, while the ring shows it rounded: 90.5 is banded as 90.5
  // but reads 91%.
  const { title, color } = getRidingScoreData(score, theme);
  const open = (key: EventKey, count: number) => {
    CL.logCustom(CL.analyticsEvents.button_click.stat_score_tap_ + key);
    navigate('DrivingEvent', { key, type: DRIVING_EVENT_KEYS[key], stats, count, range });
  };
  // A title of '-' is no label key, so it is replaced by NO_DATA before the lookup. A score of 0
  // leads here.
  return (
    <View style={styles.card}>
      <AnimatedProgress
        progress={Math.round(score)}
        size={160}
        progressDesc={getLabel(title === '-' ? 'NO_DATA' : title)}
        scoreRangeColor={color}
      />
      <Text style={styles.distance}>
        {`${getLabel('DISTANCE_TRAVELLED_TEXT')} - ${getStatLabel(stats.distance, 'distance', 1)}`}
      </Text>
      {EVENTS.map(([key, name]) => (
        <ScoreCard
          key={key}
          icon={eventIcon(key, isBike)}
          title={name}
          count={counts[key]}
          scoreRangeColor={inkOf(color, isDarkTheme)}
          onPress={() => open(key, counts[key] ?? 0)}
        />
      ))}
    </View>
  );
}

/**
 * The hidden overflow clips the background of the distance text to its rounded corners.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      alignItems: 'center',
      margin: 16,
      paddingVertical: 24,
      paddingHorizontal: 8,
      borderWidth: 0.8,
      borderRadius: 12,
      borderColor: theme.BorderSeptenary,
      backgroundColor: theme.BackgroundQuaternary,
    },
    distance: {
      ...Typography.s,
      ...Typography.medium,
      marginBottom: 16,
      paddingVertical: 6,
      paddingHorizontal: 12,
      borderRadius: 4,
      overflow: 'hidden',
      color: theme.TextSecondary,
      backgroundColor: theme.CardTertiary,
    },
  });
