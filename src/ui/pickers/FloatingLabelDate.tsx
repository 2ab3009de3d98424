/*
 * Shows a date as text in an outlined field and opens a `DatePickerModal` when pressed. A pick is
 * reduced to the start of its day, kept here, reported, and then the picker is closed.
 */
import { useState } from 'react';
import * as dateTime from '../../texts/dateTime';
import { type ChoiceFieldProps, OutlinedChoice } from '../kit/OutlinedChoice';
import { DatePickerModal } from './DatePickerModal';

interface FloatingLabelDateProps extends ChoiceFieldProps {
  /** The date at the start, in milliseconds; 0 is none. It then follows the user's choice. */
  value?: number;
  onChange?: (ms: number) => void;
  maxDate?: number;
}

/** The outlined field of a date. */
export function FloatingLabelDate({
  value = 0,
  onChange,
  maxDate,
  ...field
}: FloatingLabelDateProps) {
  const [date, setDate] = useState(value);
  const open = () => {
    // Made anew at each press, so it starts from the present choice, or from now if there is none,
    // but not later than `maxDate`.
    const picker = new DatePickerModal({
      initialDate: new Date(Math.min(date || Date.now(), maxDate ?? Number.POSITIVE_INFINITY)),
      maxDate: maxDate ? new Date(maxDate) : undefined,
      // Runs after `picker` has been assigned, so it may close it by that name.
      handleDatePicked: (picked) => {
        const midnight = dateTime.getDayStartTS(picked.getTime());
        setDate(midnight);
        onChange?.(midnight);
        picker.closeDateTimePickerModal();
      },
    });
    picker.openDateTimePickerModal();
  };
  const text = date ? dateTime.stampToDate(date) : '';
  return <OutlinedChoice {...field} text={text} icon="calendar" iconSize={18} onPress={open} />;
}
