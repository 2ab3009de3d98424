/*
 * Draws two series as paired columns, with a legend above and a total with its change for each
 * below. The card settles which two statistics are meant, and that pair then picks the series,
 * colours, titles, axis props and totals, so the order of the pair has to stay the same
 * throughout. The panel holds no state: the figures come in as props, and a press on a tooltip
 * goes back to the caller with the bar it belongs to.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../../store';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import type { GraphPoint } from '../../figures/series';
import { getStatUI, type ShownStat, type StatCardData } from '../cards';
import { ChartLegend } from '../charts/ChartLegend';
import { DoubleColumnChart } from '../charts/DoubleColumnChart';
import { TooltipRow } from '../charts/TooltipRow';
import { CardSection } from '../home/CardSection';
import type { Statistics } from '../useStatistics';
import { getGraphProps } from './axes';
import { getCardLabel, getValueLabel, getXLabel } from './texts';

interface StatPanelProps extends Statistics<ShownStat> {
  card: StatCardData;
  /**
   * Gets the datum of the bar whose tooltip was pressed, with the times that the caller needs to
   * open that part of the range.
   */
  onPress: (bar: GraphPoint) => void;
}

/** The chart of a card's two figures, above what they come to. */
export function StatPanel({ card, totals, change, series, flavour, onPress }: StatPanelProps) {
  const { styles } = useTheme(makeStyles);
  // A card's own graphs win over its sections. Whoever loads the statistics has to make the same
  // choice, or series would lack the entries read below.
  const types = card.graphs ?? card.sections;
  const [first, second] = types;
  // The axis texts are looked up by place in data1 alone, so both series should run over the same
  // parts of the range in the same order.
  const [data1, data2] = [series[first], series[second]];
  const [look1, look2] = [getStatUI(first), getStatUI(second)];
  return (
    <View style={styles.panel}>
      <ChartLegend localized data={[look1, look2]} labelStyle={styles.legend} />
      <DoubleColumnChart
        {...getGraphProps(card.key, types, data1, data2)}
        {...{ data1, data2 }}
        y1Color={look1.color}
        y2Color={look2.color}
        fillDummy
        logKey={card.key}
        xTickFormatter={(place) => (data1[place] ? getXLabel(flavour, data1[place]) : '')}
        describe={({ datum, value1, value2 = 0 }) =>
          `${getCardLabel(datum, flavour)}: ${getLabel(look1.title)} ${getValueLabel(value1, first)}, ${getLabel(look2.title)} ${getValueLabel(value2, second)}`
        }
        getTooltipContent={({ datum, value1, value2 = 0 }) => (
          <TooltipRow
            values={[
              { text: getValueLabel(value1, first), color: look1.color },
              { text: getValueLabel(value2, second), color: look2.color },
            ]}
            onPress={() => onPress(datum)}
          />
        )}
      />
      <View style={styles.totals}>
        <CardSection type={first} value={totals?.[first]} change={change[first]} />
        <View style={styles.rule} />
        <CardSection type={second} value={totals?.[second]} change={change[second]} />
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    panel: {
      paddingVertical: 16,
      borderWidth: 0.7,
      borderRadius: 12,
      borderColor: theme.BorderQuarternary,
      backgroundColor: theme.BackgroundQuinary,
    },
    legend: { ...Typography.xxs, ...Typography.bold, color: theme.TextSecondary },
    totals: { flexDirection: 'row' },
    rule: { width: 0.5, backgroundColor: theme.BorderPrimary },
  });
