/*
 * Lists the spans of a chart as rows with their values, leaving out those that have not begun.
 * `ListView` picks the rows, sets day headings between rides and cuts the list short until it is
 * expanded; `Row` draws one span and passes its press back up. The caller's `onPress` then gets
 * the bounds of the span and the row itself.
 */
import { Fragment, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CL } from '../../../base/services';
import { getLabel } from '../../../store';
import { Icon, Text, Touchable } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import type { Flavour } from '../../range/flavours';
import { inkOf } from '../charts/ink';
import { flavourName, getCardLabel, getDayHeading, getValueLabel } from './texts';

/** What the chart shows of a span, in ms. */
interface ListRow {
  /**
   * Also the React key of the row, so no two rows of a list may begin at the same time.
   */
  fromTs: number;
  toTs: number;
  /** There is nothing to see behind it. */
  disabled?: boolean;
  /**
   * `type` is the key of a value within its row, so types must not repeat there; without one the
   * position is used. A colour counts only if it starts with `#`, otherwise the text keeps its
   * usual colour.
   */
  data: readonly { value: number | string; type?: string; color?: string }[];
}

interface ListViewProps {
  /** Names the list in analytics. */
  type?: string;
  flavour: Flavour;
  data: readonly ListRow[];
  onPress: (fromTs: number, toTs: number, row: ListRow) => void;
  /** Tells from when until when a month is meant. */
  showDates?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** So many rows are shown until the user wants all. */
const FIRST = 7;

/** The bars of a chart as a list; each row leads to what happened then. */
export function ListView({
  type = '',
  flavour,
  data,
  onPress,
  showDates = false,
  style,
}: ListViewProps) {
  const { theme, styles } = useTheme(makeStyles);
  // Nothing sets this back, so the list stays expanded while it is mounted, even when `data`
  // changes.
  const [isExpanded, setExpanded] = useState(false);

  const now = Date.now();
  // Only the start is compared, so a span that is still running stays in the list.
  const past = data.filter(({ fromTs }) => fromTs < now);
  // Takes the first seven in the order of `data`, without sorting. With seven or fewer past rows
  // nothing is cut and the footer does not appear.
  const shown = isExpanded ? past : past.slice(0, FIRST);
  // Made from all past rows, not just the shown ones, so expanding the list cannot make headings
  // appear above rows already on screen. As `shown` is the beginning of `past`, the same index
  // fits both.
  const days = past.map(({ fromTs }) => getDayHeading(fromTs));
  // Comparing the first and the last day is enough only while rows are ordered by time. Rides on
  // days A, A, B get headings above the first and the third row; rides all on one day get none. An
  // empty list compares undefined with undefined and gets none either.
  const hasHeadings = flavour === 'ride' && days[0] !== days.at(-1);

  return (
    <View style={[styles.card, style]}>
      <Text style={styles.heading}>{flavourName(flavour)}</Text>
      {shown.map((row, i) => (
        <Fragment key={row.fromTs}>
          {hasHeadings && days[i] !== days[i - 1] && <Text style={styles.heading}>{days[i]}</Text>}
          <Row
            {...{ row, flavour, showDates }}
            onPress={() => onPress(row.fromTs, row.toTs, row)}
          />
        </Fragment>
      ))}
      {shown.length < past.length && (
        <Touchable
          hitSlop={8}
          onPress={() => {
            CL.logCustom(CL.analyticsEvents.button_click.stat_list_expand_ + type);
            setExpanded(true);
          }}
          style={styles.footer}
        >
          <Text style={styles.text}>{getLabel('EXPAND_LIST_VIEW')}</Text>
          <Icon name="zoom-out" size={12} color={theme.TextSecondary} />
        </Touchable>
      )}
    </View>
  );
}

interface RowProps {
  row: ListRow;
  flavour: Flavour;
  showDates: boolean;
  onPress: () => void;
}

/**
 * Draws the label of the span, then its values with a thin rule between them. In a disabled row
 * the arrow is made transparent rather than left out, so it still takes up its width and the
 * values line up with those of other rows.
 */
function Row({ row, flavour, showDates, onPress }: RowProps) {
  const { theme, isDarkTheme, styles } = useTheme(makeStyles);
  const { data, disabled } = row;
  return (
    <Touchable
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, disabled && styles.disabled]}
    >
      <Text style={[styles.text, styles.span]}>{getCardLabel(row, flavour, showDates)}</Text>
      {data.map(({ value, type, color }, i) => (
        <Fragment key={type ?? i}>
          {i > 0 && <View style={styles.rule} />}
          <Text
            style={[
              styles.text,
              i > 0 && styles.last,
              color?.startsWith('#') && { color: inkOf(color, isDarkTheme) },
            ]}
          >
            {getValueLabel(value, type)}
          </Text>
        </Fragment>
      ))}
      <Icon
        name="arrsmallright"
        size={10}
        color={theme.TextSecondary}
        style={disabled && styles.hidden}
      />
    </Touchable>
  );
}

/**
 * `span` takes the free width and so pushes the values to the right; `last` gives each value after
 * the first a minimum width, which keeps short ones in line from row to row.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      gap: 4,
      paddingHorizontal: 8,
      paddingBottom: 8,
      borderWidth: 0.7,
      borderRadius: 12,
      borderColor: theme.BorderDark,
      backgroundColor: theme.BackgroundQuinary,
    },
    text: { ...Typography.s, color: theme.TextSecondary },
    heading: {
      ...Typography.s,
      marginTop: 16,
      marginBottom: 8,
      marginHorizontal: 4,
      color: theme.TextSecondary,
    },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      minHeight: 44,
      padding: 12,
      borderWidth: 0.6,
      borderRadius: 6,
      borderColor: theme.BatteryStroke,
      backgroundColor: theme.CardSenary,
    },
    disabled: { opacity: 0.6 },
    hidden: { opacity: 0 },
    span: { flex: 1 },
    rule: { width: 0.5, height: 12, backgroundColor: theme.BorderPrimary },
    last: { minWidth: 60 },
    footer: {
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'flex-end',
      gap: 8,
      minHeight: 32,
      paddingHorizontal: 4,
    },
  });
