/*
 * Shows the selected time range as a strip: the text opens the page where another range is chosen,
 * and two arrows step to the neighbouring ranges. The selection is not React state but lives in
 * Stats.instance, so it is read again on every render, and two bus events force the redraw when it
 * changes. An arrow press runs through choose, which translates a span into an option and writes
 * it back to Stats.
 */
import { useLayoutEffect, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEvents } from '../../../base/bus';
import { CL } from '../../../base/services';
import { getDayStartTS } from '../../../base/time/boundaries';
import { getLabel } from '../../../store';
import { Icon, Text, Touchable } from '../../../ui/kit';
import { useNavigation } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { CUSTOM, neighboursOf, optionFor, type Span } from '../../range/ranges';
import { rangeText } from '../../range/texts';
import { Stats } from '../../Stats';
import { cutDrillDown } from '../cutDrillDown';
import { useStatsVehicle } from '../useStatsVehicle';

/**
 * Only the key of the option goes to updateSelectedRange, so the dates of a custom span have to be
 * in customRange before that call.
 */
function choose(span: Span): void {
  const { group, range } = optionFor(span);
  if (range === CUSTOM.range) Stats.instance.customRange = span;
  // A drill-down is cut before the new range is set, and only when more than one range is on the
  // list.
  if (Stats.instance.selectedRanges.length > 1) cutDrillDown(2);
  Stats.instance.updateSelectedRange(group, range);
}

/** The range of time that the statistics are about; leads to others. */
export function RangeHeader({ isAO = false }: { isAO?: boolean }) {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  // The count is never read; raising it is just a way to render again.
  const [, draw] = useReducer((count: number) => count + 1, 0);
  useEvents({ UPDATED_STATS_RANGE: draw, UPDATED_DEFAULT_STATS_RANGE: draw });
  const vehicle = useStatsVehicle(isAO);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another vehicle has other figures
  useLayoutEffect(() => {
    // The cleanup runs before each new selection as well as on unmount, so the call without an
    // argument comes between two vehicles too.
    Stats.instance.setSelVeh(isAO);
    return () => Stats.instance.setSelVeh();
  }, [isAO, vehicle?.idx]);

  const events = CL.analyticsEvents.button_click;
  const { curr } = Stats.instance.getSelectedRange();
  // Bounds the left arrow, and stands in for a range that begins at 0, which has no first date to
  // print.
  const firstDay = Stats.instance.getCorrectFromTS(0, vehicle);
  const { previous, next } = neighboursOf(curr);
  // An arrow that is not offered stays in place, greyed and disabled. The left one needs a
  // previous range that ends after the first day, the right one a next range that begins today at
  // the latest: one that begins tomorrow is refused.
  const arrow = (glyph: string, label: string, event: string, span: Span, isOffered: boolean) => (
    <Touchable
      accessibilityLabel={label}
      disabled={!isOffered}
      onPress={() => {
        CL.logCustom(event);
        choose(span);
      }}
      style={styles.arrow}
    >
      <Icon name={glyph} size={14} color={isOffered ? theme.TextPrimary : theme.DisabledButton} />
    </Touchable>
  );
  return (
    <View style={styles.strip}>
      <Touchable
        accessibilityHint={getLabel('DATE_RANGE_LABEL')}
        onPress={() => {
          CL.logCustom(events.stat_range_tap);
          navigate('StatsRange', { isAO });
        }}
        style={styles.range}
      >
        <Icon name="calendar" size={14} color={theme.TextSecondary} />
        <Text numberOfLines={2} style={styles.text}>
          {rangeText({ ...curr, frTs: curr.frTs || firstDay })}
        </Text>
      </Touchable>
      {arrow(
        'arrsmallleft',
        getLabel('PREVIOUS_RANGE'),
        events.stat_prev_range,
        previous,
        previous.toTs > firstDay,
      )}
      {arrow(
        'arrsmallright',
        getLabel('NEXT_RANGE'),
        events.stat_next_range,
        next,
        next.frTs <= getDayStartTS(),
      )}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    strip: { flex: 1, flexDirection: 'row', alignItems: 'stretch', paddingLeft: 16 },
    range: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
    text: { ...Typography.s, ...Typography.medium, flex: 1, color: theme.TextPrimary },
    arrow: { width: 46, alignItems: 'center', justifyContent: 'center' },
  });
