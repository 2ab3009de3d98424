import DateTimePicker from '@react-native-community/datetimepicker';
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
  const bounds = { minimumDate: minDate, maximumDate: maxDate };
  if (platform.isAndroid) {
    // Its dialog lies above everything that we draw.
    if (isAside) return null;
    return (
      <DateTimePicker
        {...bounds}
        value={date}
        mode={type}
        onChange={(event, picked) => (event.type === 'set' && picked ? onPick(picked) : onCancel())}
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
