/*
 * Turns a number into figures and units and draws each piece as a text of its own. The type of the
 * statistic picks a function from a table, which formats the value and returns the pieces in
 * reading order. The component then gives figures one style and units the other, so a new type
 * needs just an entry in the table.
 */
import { type StyleProp, type TextStyle, View } from 'react-native';
import type { StatType } from '../../store/constants';
import { getLabel } from '../../store/labels';
import * as dateTime from '../../texts/dateTime';
import { distance, getCurrencySymbol, type Quantity, speed } from '../../texts/units';
import { Flex } from '../theme';
import { Text } from './Text';

/** A statistic taken apart: each piece is a figure or its unit. */
type Piece = { figure: string } | { unit: string };
/**
 * An undefined precision lets the default of each split apply, while 0 is kept and means no
 * decimals.
 */
type Split = (value: number, precision: number | undefined) => Piece[];

const withUnit = (...[figure, unit]: Quantity): Piece[] => [{ figure }, { unit }];
const inRupees = (figure: string): Piece[] => [{ unit: getCurrencySymbol() }, { figure }];

const speedPieces: Split = (value, precision) => withUnit(...speed(value, precision));

/**
 * The rounded figure decides between one and many: 1.004 becomes "1.00" and is one litre, 1.5
 * becomes "1.50" and is litres.
 */
const fuel: Split = (value, precision = 2) => {
  const figure = value.toFixed(precision);
  return withUnit(figure, getLabel(Number(figure) === 1 ? 'LITRE' : 'LITRES'));
};

/**
 * Rounding comes first, then the grouping. Going back to a number drops zeros at the end, so 2.5
 * with a precision of 2 reads 2.5, not 2.50.
 */
const money: Split = (value, precision = 0) =>
  inRupees(Number(value.toFixed(precision)).toLocaleString('en-IN'));

/**
 * A type that has no entry here is drawn as an empty row.
 */
const SPLITS: Partial<Record<StatType, Split>> = {
  distance: (value, precision = 2) => withUnit(...distance(value, precision)),
  duration: (value) => {
    const { h, hTxt, m, mTxt } = dateTime.getHmsObj(value, true, true);
    return [...withUnit(h ?? '', hTxt ?? ''), ...withUnit(m ?? '', mTxt ?? '')];
  },
  topSpeed: speedPieces,
  avgSpeed: speedPieces,
  fuelConsumption: fuel,
  fuelConsumptionInLts: fuel,
  fuelConsumptionInRs: money,
  fcSaving: money,
  emissionSaved: (value, precision = 2) =>
    withUnit(value.toFixed(precision), getLabel('KILOGRAMS_TEXT')),
  // Stays with the text from toFixed to keep its zeros: 2.5 reads 2.50.
  fCostPerKM: (value, precision = 2) => inRupees(value.toFixed(precision)),
};

interface StatLabelProps {
  value?: number | null;
  statType: StatType;
  precision?: number;
  unitStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
}

/** A statistic with its unit, each in a look of its own. */
export function StatLabel({ value, statType, precision, unitStyle, valueStyle }: StatLabelProps) {
  // Zero must count as known, so a plain truth check would not do.
  const isKnown = value !== null && value !== undefined && !Number.isNaN(value);
  const pieces = isKnown ? (SPLITS[statType]?.(value, precision) ?? []) : [];
  return (
    <View style={[Flex.flexRow, { alignItems: 'baseline', gap: 2 }]}>
      {pieces.map((piece, i) => {
        const [text, style] =
          'figure' in piece ? [piece.figure, valueStyle] : [piece.unit, unitStyle];
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: the pieces never change places
          <Text key={i} style={style}>
            {text}
          </Text>
        );
      })}
    </View>
  );
}
