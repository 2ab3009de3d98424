/*
 * Lists the options of one range group as radio rows, each with its name and the days it covers.
 * It holds no state: the tick comes in through selected and a press goes out through onSelect, so
 * the parent decides what is ticked. An option marked as custom has no line of days; the custom
 * node is placed in its row instead, beside the touchable and not inside it, so that presses there
 * do not select the row.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { Icon, Text, Touchable } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { getRangeOptions } from '../../range/ranges';
import { daysText, optionName } from '../../range/texts';

interface RangeViewProps {
  /**
   * Has to be a key of getRangeOptions, since the lookup below does not check for an unknown
   * group.
   */
  group: string;
  /** The key of the option that is ticked. */
  selected: string;
  /**
   * Gets the key of the pressed option, also when that option is ticked already.
   */
  onSelect: (range: string) => void;
  /** Since when there is something to see, in ms. */
  firstDay: number;
  /** The dates of the user's own range. */
  custom: ReactNode;
}

/** The ranges of one group, one of them ticked. */
export function RangeView({ group, selected, onSelect, firstDay, custom }: RangeViewProps) {
  const { theme, styles } = useTheme(makeStyles);
  // The order of the entries is the order of the rows.
  const options = Object.entries(getRangeOptions()[group]!.options);
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {options.map(([range, option], i) => {
        const isSelected = range === selected;
        // Missing dates become 0, and a beginning of 0 is shown as firstDay, so an open range
        // reads as starting when there was first something to see.
        const { frTs = 0, toTs = 0 } = option;
        return (
          <View key={range} style={[styles.row, i > 0 && styles.ruled]}>
            <Touchable
              role="radio"
              aria-checked={isSelected}
              onPress={() => {
                // The name of the event is a common prefix with the key of the option behind it.
                CL.logCustom(CL.analyticsEvents.button_click.stat_range_option_ + range);
                onSelect(range);
              }}
              style={styles.option}
            >
              <View style={styles.texts}>
                <Text style={[styles.title, isSelected && styles.selected]}>
                  {optionName(option)}
                </Text>
                {!option.custom && (
                  <Text style={styles.days}>{daysText({ frTs: frTs || firstDay, toTs })}</Text>
                )}
              </View>
              {isSelected && <Icon name="check" size={20} color={theme.Primary} />}
            </Touchable>
            {option.custom && custom}
          </View>
        );
      })}
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    // The last one can be moved out from under the button that floats over it.
    list: { paddingTop: 16, paddingBottom: 86 },
    row: { marginHorizontal: 16 },
    ruled: { borderTopWidth: 1, borderTopColor: theme.BorderSenary },
    option: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingVertical: 16 },
    texts: { flex: 1, gap: 4 },
    title: { ...Typography.m, color: theme.TextPrimary },
    selected: { color: theme.Primary },
    days: { ...Typography.s, color: theme.TextSecondary },
  });
