/*
 * Lays out a row of colour swatches with their titles, centred and wrapping when it gets too long.
 * Without data the row is empty.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { findLabel } from '../../../store/labels';
import { Text } from '../../../ui/kit';

interface ChartLegendProps {
  /**
   * Titles double as React keys, so they must differ within one legend. With `localized` they are
   * looked up through `findLabel` before they are shown.
   */
  data?: readonly { color: string; title: string }[];
  /** The titles are the keys of labels. */
  localized?: boolean;
  labelStyle?: StyleProp<TextStyle>;
}

/** Tells what the colours of a chart stand for. */
export const ChartLegend = ({ data = [], localized = false, labelStyle }: ChartLegendProps) => (
  <View style={styles.row}>
    {data.map(({ color, title }) => (
      <View key={title} style={styles.entry}>
        <View style={[styles.swatch, { backgroundColor: color }]} />
        <Text style={labelStyle}>{localized ? findLabel(title) : title}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: 4 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 5, marginHorizontal: 10 },
  swatch: { width: 25, height: 6, borderRadius: 2 },
});
