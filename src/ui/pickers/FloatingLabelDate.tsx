import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { dateTime } from '../../app/lib';
import { FloatingLabelText, type FloatingLabelTextProps } from '../kit/FloatingLabelText';
import { Icon } from '../kit/Icon';
import { Touchable } from '../kit/Touchable';
import { useTheme } from '../theme';
import { DatePickerModal } from './DatePickerModal';

export interface FloatingLabelDateProps
  extends Omit<FloatingLabelTextProps, 'value' | 'onChange' | 'containerStyle'> {
  /** The date at the start, in milliseconds; 0 is none. It then follows the user's choice. */
  value?: number;
  onChange?: (ms: number) => void;
  maxDate?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The outlined field of a date. */
export function FloatingLabelDate({
  value = 0,
  onChange,
  maxDate,
  containerStyle,
  ...field
}: FloatingLabelDateProps) {
  const { theme } = useTheme();
  const [date, setDate] = useState(value);
  const open = () => {
    const picker = new DatePickerModal({
      initialDate: new Date(date || Date.now()),
      maxDate: maxDate ? new Date(maxDate) : undefined,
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
  return (
    <Touchable
      accessibilityRole="combobox"
      accessibilityLabel={field.title}
      accessibilityValue={{ text }}
      activeOpacity={0.7}
      onPress={open}
      style={[{ flex: 1, height: 44 }, containerStyle]}
    >
      <FloatingLabelText
        {...field}
        disabled
        value={text}
        trailingIcon={() => <Icon name="calendar" size={18} color={theme.DisabledTertiary} />}
      />
    </Touchable>
  );
}
