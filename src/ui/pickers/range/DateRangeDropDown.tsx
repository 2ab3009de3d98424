import { type RefObject, useMemo, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CL } from '../../../base/services';
import { D_PICKER_OPT_KEYS } from '../../../store/constants';
import { Icon, Text, Touchable } from '../../kit';
import { showMenu } from '../../menu';
import { type ThemePalette, Typography, useTheme } from '../../theme';
import { CustomDateRangePicker } from './CustomDateRangePicker';
import { Dropdown, type DropdownHandle, type RangeOptions } from './Dropdown';
import { firstRange, type Limits, type Range, rangeWithin } from './rules';

interface Choice {
  key: string;
  /** In epoch milliseconds; only a range of the user's own has them. */
  fromDate?: number;
  toDate?: number;
}

interface DateRangeDropDownProps extends Limits {
  /** In the order of the menu. */
  pickerOptions: RangeOptions;
  selectedOption: string;
  onChange: (choice: Choice) => void;
  /** In place of what the chosen option says. */
  label?: string;
  locked?: boolean;
  /** Brings the options up to date before the menu opens. */
  pickerOptionGenerator?: (show: (options: RangeOptions) => void) => void;
  /** Without a generator the field unfolds its own list, which can be turned from outside. */
  pickerRef?: RefObject<DropdownHandle | null>;
  onPickerChange?: (isOpen: boolean) => void;
  style?: StyleProp<ViewStyle>;
  labelContainerStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Says what range of time is shown, and lets the user choose another. */
export function DateRangeDropDown({
  pickerOptions,
  selectedOption,
  onChange,
  label,
  locked = false,
  minDate,
  maxDate,
  pickerOptionGenerator,
  pickerRef,
  onPickerChange,
  style,
  labelContainerStyle,
  containerStyle,
}: DateRangeDropDownProps) {
  const { theme, styles } = useTheme(makeStyles);
  const anchor = useRef<View>(null);
  const chosen = useRef(onChange);
  chosen.current = onChange;
  /** What the user has chosen last; it outlives the limits, which move with each new record. */
  const own = useRef<Range>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it begins with the option of that time
  const picker = useMemo(() => {
    const limits = { minDate, maxDate };
    const { from, to } = own.current
      ? rangeWithin(own.current, limits)
      : firstRange(pickerOptions[selectedOption]?.fromTs, limits);
    return new CustomDateRangePicker({
      ...limits,
      initialFromDate: new Date(from),
      initialToDate: new Date(to),
      onApplyPress(fromDate, toDate) {
        own.current = { from: fromDate, to: toDate };
        CL.logCustom(CL.analyticsEvents.button_click.custom_sel_stats);
        chosen.current({ key: D_PICKER_OPT_KEYS.CUSTOM, fromDate, toDate });
      },
    });
  }, [minDate, maxDate]);
  const actionsOf = (options: RangeOptions) =>
    Object.fromEntries(
      Object.entries(options).map(([key, { listLabel, analyticsId }]) => {
        const choose = () => {
          if (analyticsId) CL.logCustom(analyticsId);
          onChange({ key });
        };
        return [listLabel, key === D_PICKER_OPT_KEYS.CUSTOM ? picker.showDatePicker : choose];
      }),
    );
  const open = () => {
    if (pickerOptionGenerator) {
      pickerOptionGenerator((options) => showMenu({ actions: actionsOf(options), ref: anchor }));
    } else pickerRef?.current?.toggle();
  };
  const text = label || pickerOptions[selectedOption]?.label;
  return (
    <View style={[styles.field, style]}>
      <Touchable
        ref={anchor}
        accessibilityRole="combobox"
        accessibilityLabel={text}
        aria-expanded={false}
        disabled={locked}
        hitSlop={13}
        onPress={open}
        style={labelContainerStyle ?? styles.row}
      >
        <Text style={styles.text}>{text}</Text>
        {!locked && <Icon name="dropdown-1" size={4} color={theme.Primary} />}
      </Touchable>
      {pickerRef && (
        <Dropdown
          ref={pickerRef}
          options={pickerOptions}
          actions={actionsOf(pickerOptions)}
          selected={selectedOption}
          onPickerChange={onPickerChange}
          containerStyle={containerStyle}
        />
      )}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    field: { position: 'absolute', left: 20, zIndex: 1 },
    row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    text: { ...Typography.m, ...Typography.medium, color: theme.Primary },
  });
