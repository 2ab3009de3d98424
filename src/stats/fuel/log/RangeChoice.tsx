/*
 * Shows the chosen range in a field that opens a menu with the fixed entries of `RANGES` and one
 * for custom days. The range belongs to the parent: a choice goes out through `onChange`, and the
 * label follows from the `range` prop that comes back. A fixed range travels as its key, custom
 * days as a pair of `from` and `to` from the date picker.
 */
import { useRef, useState } from 'react';
import { StyleSheet, type View } from 'react-native';
import { CL } from '../../../base/services';
import { getFirstTsOfYear } from '../../../base/time/boundaries';
import { getLabel } from '../../../store';
import { Icon, Text, Touchable } from '../../../ui/kit';
import { showMenu } from '../../../ui/menu';
import { CustomDateRangePicker } from '../../../ui/pickers';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { labelOf, RANGES, type Range } from './ranges';

interface RangeChoiceProps {
  range: Range;
  onChange: (range: Range) => void;
}

/** Says of what time the fill-ups are shown, and lets the user choose another. */
export function RangeChoice({ range, onChange }: RangeChoiceProps) {
  const { theme, styles } = useTheme(makeStyles);
  const field = useRef<View>(null);
  // It keeps the days that were chosen for the next time.
  const [picker] = useState(
    () =>
      new CustomDateRangePicker({
        mkey: 'FLCustomDate',
        initialFromDate: new Date(getFirstTsOfYear()),
        initialToDate: new Date(),
        // The picker is made once, so this keeps calling the `onChange` of the first render. A
        // parent should pass one that stays valid, such as a state setter.
        onApplyPress: (from, to) => onChange({ from, to }),
      }),
  );
  const open = () => {
    const log = (event: 'custom_sel' | (typeof RANGES)[keyof typeof RANGES]['event']) =>
      CL.logCustom(CL.analyticsEvents.button_click[event]);
    // Each entry becomes a pair of label and handler, from which `Object.fromEntries` builds the
    // actions. The labels are the keys there, so they have to differ: of two equal ones only the
    // later would remain.
    const fixed = Object.entries(RANGES).map(([key, { title, event }]) => {
      const choose = () => {
        log(event);
        onChange(key as keyof typeof RANGES);
      };
      return [getLabel(title), choose];
    });
    // This only opens the picker; `onChange` waits until days are applied there.
    const chooseDays = () => {
      log('custom_sel');
      picker.showDatePicker();
    };
    showMenu({
      actions: { ...Object.fromEntries(fixed), [getLabel('CUSTOM_DATES')]: chooseDays },
      ref: field,
    });
  };
  return (
    <Touchable
      ref={field}
      accessibilityRole="combobox"
      accessibilityLabel={labelOf(range)}
      aria-expanded={false}
      onPress={open}
      style={styles.field}
    >
      <Text style={styles.text}>{labelOf(range)}</Text>
      <Icon name="dropdown-1" size={5} color={theme.TextSecondary} />
    </Touchable>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    field: {
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'center',
      justifyContent: 'space-between',
      gap: 12,
      minWidth: 130,
      minHeight: 44,
      paddingHorizontal: 16,
      borderRadius: 8,
      backgroundColor: theme.PopupForeground,
      boxShadow: `0 1px 4px ${theme.ShadowOverlay}`,
    },
    text: { ...Typography.m, ...Typography.medium },
  });
