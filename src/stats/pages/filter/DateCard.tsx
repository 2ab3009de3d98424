/*
 * Shows the first or the last day of a custom range and opens a date picker when pressed. Outside,
 * a range ends at the midnight after its last day; inside, the card works with that last day
 * itself. It converts on the way in and back on the way out, and keeps no state, so a new day
 * appears only once the parent passes it back as value.
 */
import { StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { getLabel } from '../../../store';
import { Icon, Text, Touchable } from '../../../ui/kit';
import { DatePickerModal } from '../../../ui/pickers';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { dayAfter } from '../../range/ranges';
import { dayText } from '../../range/texts';

interface DateCardProps {
  type: 'start' | 'end';
  /** Where the user's own range begins or ends, in ms. Its end is the midnight after its last day. */
  value: number;
  /**
   * Both limits go to the picker as they are, without the shift that value gets, so latest has to
   * lie within the last day that may be chosen.
   */
  earliest: number;
  latest: number;
  onChange: (ms: number) => void;
}

/** One end of the user's own range. */
export function DateCard({ type, value, earliest, latest, onChange }: DateCardProps) {
  const { theme, styles } = useTheme(makeStyles);
  // An end of 1 June, 00:00 becomes the last millisecond of 31 May, so the card and the picker
  // both show 31 May.
  const day = type === 'start' ? value : value - 1;
  const pick = () => {
    CL.logCustom(CL.analyticsEvents.button_click.stat_range_custom_ + type);
    const picker = new DatePickerModal({
      initialDate: new Date(day),
      minDate: new Date(earliest),
      maxDate: new Date(latest),
      handleDatePicked(date) {
        // Undoes the step above: 31 May picked as an end is reported as 1 June, while a start is
        // moved by no days.
        onChange(dayAfter(date.getTime(), type === 'start' ? 0 : 1));
        picker.closeDateTimePickerModal();
      },
    });
    picker.openDateTimePickerModal();
  };
  return (
    <Touchable onPress={pick} style={styles.card}>
      <Icon name="calendar" size={16} color={theme.TextSecondary} />
      <View style={styles.texts}>
        <Text style={styles.title}>{getLabel(type === 'start' ? 'START_DATE' : 'END_DATE')}</Text>
        <Text style={styles.day}>{dayText(day)}</Text>
      </View>
    </Touchable>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      padding: 10,
      borderWidth: 0.4,
      borderRadius: 6,
      borderColor: theme.BorderPrimary,
    },
    texts: { flex: 1, gap: 2 },
    title: { ...Typography.m, color: theme.TextPrimary },
    day: { ...Typography.s, color: theme.TextSecondary },
  });
