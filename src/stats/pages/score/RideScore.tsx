/*
 * Chooses between a notice and the riding scores of the selected range. `useStatistics` supplies
 * the figures, a chain of checks picks the first notice that applies, and otherwise the totals go
 * to the summary and the series to the chart and list. A press on a part of the range goes through
 * `useDrillDown` to a deeper page or to the rides.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { MissingDays } from '../../../rides';
import { getLabel } from '../../../store';
import { MINIMUM_RIDING_SCORE_DISTANCE } from '../../../store/constants';
import { Spinner, Text } from '../../../ui/kit';
import { useParams } from '../../../ui/navigation';
import { AlertIcon } from '../../../ui/pictures';
import { type ThemePalette, useTheme } from '../../../ui/theme';
import { RIDE_SCORE_START, scoreStartText } from '../bands';
import { NotAvailable } from '../detail/NotAvailable';
import { useDrillDown } from '../useDrillDown';
import { useStatistics } from '../useStatistics';
import { RideScoreSummary } from './RideScoreSummary';
import { Scores } from './Scores';

/** How well the vehicle was ridden in the chosen range, and in each part of it. */
export function RideScore() {
  const { theme, themeName, styles } = useTheme(makeStyles);
  // All hooks stand above the early returns, because React needs them in the same order at each
  // drawing.
  const statistics = useStatistics({ graphs: ['rideScore'] });
  const open = useDrillDown('RideScore', useParams<'RideScore'>(), 'SCORE');
  const { vehicle, range, totals, series, flavour, isLoading, isComplete, tryAgain } = statistics;
  const distance = totals?.distance ?? 0;

  // Only the beginning counts: a range that starts too early gets this notice even if it ends
  // later.
  if (range.frTs < RIDE_SCORE_START) {
    return (
      <View style={styles.notice}>
        <AlertIcon theme={themeName} width={110} height={100} style={styles.picture} />
        <Text style={styles.note}>{scoreStartText()}</Text>
      </View>
    );
  }
  // Days are missing, or a distance was covered for which no score is there. This check must
  // precede those on distance, or a failed answer would pass for a time without rides. With a
  // score at hand the page goes on, with `MissingDays` above it if days are missing.
  const isUnknown = !isComplete || (totals?.isScoreMissing && distance > 0);
  if (!isLoading && isUnknown && !totals?.rideScore) {
    return <NotAvailable label={getLabel('UNABLE_TO_CONNECT')} onRetry={tryAgain} />;
  }
  if (!isLoading && !distance) return <NotAvailable label={getLabel('VACATION_DESC')} />;
  // The distance is above zero here, but too short for a score.
  if (!isLoading && distance < MINIMUM_RIDING_SCORE_DISTANCE) {
    return <NotAvailable label={getLabel('RS_DISTANCE_NOTE')} />;
  }
  // Parts with a score of zero or none do not count, so a chart without any score is left out.
  const hasScores = series.rideScore.some(({ y }) => y);
  // `isLoading` holds only while the distance is zero or unknown, so spinner and summary never
  // show together. The key mounts `Scores` afresh when the range or flavour changes, which drops
  // any state held inside it.
  return (
    <ScrollView>
      {!isComplete && <MissingDays onRetry={tryAgain} />}
      {!!totals && !!distance && (
        <RideScoreSummary
          stats={totals}
          score={totals.rideScore}
          counts={totals.rideScoreCounts}
          range={range}
        />
      )}
      {isLoading && <Spinner color={theme.Primary} size="large" style={styles.spinner} />}
      {!isLoading && hasScores && vehicle && (
        <Scores
          key={`${range.label} ${range.frTs} ${flavour}`}
          {...statistics}
          onPress={(bar, place) => open(vehicle.idx, flavour, bar, place)}
        />
      )}
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    notice: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 44 },
    picture: { marginTop: -96, marginBottom: 24 },
    note: { textAlign: 'center', color: theme.TextSecondary },
    spinner: { marginVertical: 40 },
  });
