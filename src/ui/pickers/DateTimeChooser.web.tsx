/*
 * Shows an HTML input for a date or a time inside a `ChooserCard`. Dates are turned into the text
 * of the field and back at each change; the card keeps the last readable one, which is brought
 * within the bounds when the user is done.
 */
import { createElement } from 'react';
import { getLabel } from '../../store/labels';
import { useTheme } from '../theme';
import { ChooserCard } from './ChooserCard';
import { fromFieldText, toFieldText } from './fieldText';
import type { DateTimeChooserProps } from './types';

/** A browser brings its own calendar and clock with an input field. */
export function DateTimeChooser({
  type,
  date,
  minDate,
  maxDate,
  onPick,
  onCancel,
}: DateTimeChooserProps) {
  const { theme, isDarkTheme } = useTheme();
  // The calendar keeps to the bounds, but any date can be typed.
  const pick = (picked: Date) => {
    // With bounds of 10 and 20 May, a typed 3 May is handed on as 10 May and a 25 May as 20 May. A
    // missing bound limits nothing.
    if (minDate && picked < minDate) onPick(minDate);
    else onPick(maxDate && picked > maxDate ? maxDate : picked);
  };
  return (
    <ChooserCard date={date} onPick={pick} onCancel={onCancel}>
      {(current, turnTo) =>
        createElement('input', {
          type,
          'aria-label': getLabel(type === 'date' ? 'DATE' : 'TIME'),
          value: toFieldText(type, current),
          min: minDate && toFieldText(type, minDate),
          max: maxDate && toFieldText(type, maxDate),
          onChange: (event: { target: { value: string } }) => {
            const picked = fromFieldText(type, event.target.value, current);
            // Text that yields no date, as when the field is emptied, leaves the card's date as it
            // was.
            if (picked) turnTo(picked);
          },
          style: {
            height: 48,
            padding: '0 12px',
            border: `1px solid ${theme.BorderSenary}`,
            borderRadius: 8,
            font: '16px NunitoSans-regular',
            color: theme.TextPrimary,
            backgroundColor: theme.BackgroundQuaternary,
            colorScheme: isDarkTheme ? 'dark' : 'light',
          },
        })
      }
    </ChooserCard>
  );
}
