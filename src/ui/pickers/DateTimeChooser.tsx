import DateTimePicker from '@react-native-community/datetimepicker';
import { useRef } from 'react';
import { platform } from '../../host';
import { useIsAside } from '../overlay';
import { useTheme } from '../theme';
import { ChooserCard } from './ChooserCard';
import type { DateTimeChooserProps } from './types';

/** The platform's own picker: a dialog on Android, a card with our buttons on iOS. */
export function DateTimeChooser({
  type,
  date,
  minDate,
  maxDate,
  onPick,
  onCancel,
}: DateTimeChooserProps) {
  const { theme, isDarkTheme } = useTheme();
  const isAside = useIsAside();
  const isTakenAway = useRef(isAside);
  isTakenAway.current = isAside;
  const bounds = { minimumDate: minDate, maximumDate: maxDate };
  if (platform.isAndroid) {
    // Its dialog lies above everything that we draw.
    if (isAside) return null;
    return (
      <DateTimePicker
        {...bounds}
        value={date}
        mode={type}
        onChange={(event, picked) => {
          if (event.type === 'set' && picked) onPick(picked);
          // It also says so when it is only taken away for a while.
          else if (!isTakenAway.current) onCancel();
        }}
      />
    );
  }
  return (
    <ChooserCard date={date} onPick={onPick} onCancel={onCancel}>
      {(current, turnTo) => (
        <DateTimePicker
          {...bounds}
          value={current}
          mode={type}
          display={type === 'time' ? 'spinner' : 'inline'}
          accentColor={theme.ConstantTarvoBlue}
          textColor={theme.TextPrimary}
          themeVariant={isDarkTheme ? 'dark' : 'light'}
          onChange={(_, picked) => picked && turnTo(picked)}
        />
      )}
    </ChooserCard>
  );
}
