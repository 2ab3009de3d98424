/*
 * Lists four totals: money and litres summed over the given fill-ups, then the fuel used and the
 * distance since the last one, which come from `tank`. The first two change with the fill-ups that
 * the caller picks; the other two don't, and carry a note that says so. `Total` only lays out a
 * row and gets its value as finished text, so units and rounding are settled before it.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel, type LabelKey, type Rows } from '../../../store';
import type { GlyphName } from '../../../store/constants';
import { distance, inWords, price, UNKNOWN } from '../../../texts/units';
import { Icon, Text } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import type { Tank } from './useTank';

/**
 * The singular holds up to and including 1: 0.5 and 1 take 'LITRE', 1.5 takes 'LITRES'.
 */
const quantity = (litres: number): string =>
  `${litres.toFixed(2)} ${getLabel(litres > 1 ? 'LITRES' : 'LITRE')}`;

interface TotalProps {
  icon: GlyphName;
  title: LabelKey;
  value: string;
  /** It says how things are since the last fill-up, whatever time was chosen. */
  isSinceFill?: boolean;
}

function Total({ icon, title, value, isSinceFill }: TotalProps) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.row}>
      <View style={styles.icon}>
        <Icon name={icon} size={20} color={theme.TextSecondary} />
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>{getLabel(title)}</Text>
        {isSinceFill && <Text style={styles.note}>{getLabel('AFTER_REFUELING')}</Text>}
      </View>
      <Text style={styles.value}>{value}</Text>
    </View>
  );
}

/** What some fill-ups come to, and what has been used since the last one. */
export function Totals({ fills, tank }: { fills: Rows<'FuelLogs'>; tank: Tank }) {
  const { metresSinceFill, kmPerLitre } = tank;
  // The mileage has to be above 0 because it is a divisor below. 0 metres are a known distance and
  // give 0.00 litres, not `UNKNOWN`.
  const isKnown = metresSinceFill !== undefined && kmPerLitre > 0;
  // Metres become km and then litres: 90000 / 1000 / 45 makes 2 litres. The distance needs no
  // mileage, so it can be shown while the fuel used is still unknown.
  return (
    <View>
      <Total
        icon="cash"
        title="TOTAL_SPENDINGS"
        value={price(Math.round(fills.sum('fcost')), ' ')}
      />
      <Total icon="petrol-pump" title="TOTAL_FUEL_FILLED" value={quantity(fills.sum('fvol'))} />
      <Total
        icon="fuel"
        title="FUEL_CONS"
        value={isKnown ? quantity(metresSinceFill / 1000 / kmPerLitre) : UNKNOWN}
        isSinceFill
      />
      <Total
        icon="distance"
        title="DISTANCE_TEXT"
        value={inWords(distance(metresSinceFill, 2))}
        isSinceFill
      />
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 56, paddingVertical: 8 },
    icon: { width: 24, alignItems: 'center' },
    texts: { flex: 1, gap: 2 },
    title: Typography.m,
    note: { ...Typography.s, color: theme.TextSecondary },
    value: { ...Typography.l, ...Typography.bold, flexShrink: 1, textAlign: 'right' },
  });
