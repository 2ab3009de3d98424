/*
 * Shows the score of each part of a range twice, as bars and as rows, with a selector for the size
 * of the parts. The series is first given a colour per point, and both views read these same
 * points, so a bar and its row agree. Presses in either view end in one `onPress`, which is told
 * the span and where the press came from.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../../store';
import { getStatLabel } from '../../../texts/statLabels';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { getRidingScoreData, RIDING_SCORE_LEGENDS } from '../bands';
import { ChartLegend } from '../charts/ChartLegend';
import { DoubleColumnChart } from '../charts/DoubleColumnChart';
import { getStatMaxima } from '../charts/getStatMaxima';
import { TooltipRow } from '../charts/TooltipRow';
import { ListView } from '../detail/ListView';
import { getCardLabel, getXLabel } from '../detail/texts';
import { ViewSelector } from '../detail/ViewSelector';
import type { Statistics } from '../useStatistics';

interface ScoresProps extends Statistics<'rideScore'> {
  /**
   * `place` changes nothing about the span; `useDrillDown` uses it to pick the analytics event.
   */
  onPress: (bar: { fromTs: number; toTs: number }, place: 'tooltip' | 'list') => void;
}

const percent = (score: number) => getStatLabel(score, 'rideScore');

/** The riding score of each part of a range, as a chart and as a list. */
export function Scores({ series, flavour, flavours, chooseFlavour, onPress }: ScoresProps) {
  const { theme, styles } = useTheme(makeStyles);
  // Each point is coloured by the band of its own score, not by that of the whole range. The
  // spread keeps `fromTs` and `toTs`, which the tooltip needs for its press.
  const points = series.rideScore.map((point) => ({
    ...point,
    color: getRidingScoreData(point.y, theme).color,
  }));
  // Shared by the tooltip and `describe`, so that both word a score alike.
  const textOf = (score: number) => `${getLabel('RIDING_SCORE')} - ${percent(score)}`;
  // The tick formatter gives an empty text for a place without a point, as reading a label from it
  // would fail. In the list a score of 0 becomes '-', since `||` treats zero like a missing value.
  return (
    <View style={styles.block}>
      <ViewSelector options={flavours} selected={flavour} onChange={chooseFlavour} />
      <View style={styles.chart}>
        <ChartLegend localized data={RIDING_SCORE_LEGENDS} labelStyle={styles.legend} />
        <DoubleColumnChart
          data1={points}
          fillDummy
          height={300}
          y1Format={percent}
          y1Label={getLabel('RIDING_SCORE')}
          y1Max={getStatMaxima(100, 'rideScore')}
          xTickFormatter={(place) => (points[place] ? getXLabel(flavour, points[place]) : '')}
          describe={({ datum }) => `${getCardLabel(datum, flavour)}: ${textOf(datum.y)}`}
          getTooltipContent={({ datum }) => (
            <TooltipRow
              values={[{ text: textOf(datum.y), color: datum.color }]}
              onPress={() => onPress(datum, 'tooltip')}
            />
          )}
          logKey="SCORE"
        />
      </View>
      <ListView
        type="SCORE"
        flavour={flavour}
        data={points.map(({ fromTs, toTs, y, color }) => ({
          fromTs,
          toTs,
          data: [{ value: y || '-', type: 'rideScore', color }],
        }))}
        onPress={(fromTs, toTs) => onPress({ fromTs, toTs }, 'list')}
      />
    </View>
  );
}

/**
 * The chart has no horizontal padding of its own; the block around it sets the distance to the
 * screen's edge.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    block: { gap: 16, paddingVertical: 8, paddingHorizontal: 16 },
    chart: {
      paddingVertical: 16,
      borderWidth: 0.7,
      borderRadius: 12,
      borderColor: theme.BorderQuarternary,
      backgroundColor: theme.BackgroundQuinary,
    },
    legend: { ...Typography.xxs, ...Typography.bold, color: theme.TextSecondary },
  });
