import { Keyboard } from 'react-native';
import { MC } from '../../base/services';
import { DateTimeChooser } from './DateTimeChooser';
import type { PickerType } from './types';

const KEY = 'DATE_TIME_PICKER_MODAL_KEY';

interface DatePickerOptions {
  type?: PickerType;
  initialDate: Date;
  minDate?: Date;
  maxDate?: Date;
  /** Gets the chosen date and closes the picker. */
  handleDatePicked: (date: Date) => void;
}

/** Opens the platform's date or time picker; what is given at an opening stays for the next ones. */
export class DatePickerModal {
  constructor(private options: DatePickerOptions) {}

  openDateTimePickerModal = (changes: Partial<DatePickerOptions> = {}): void => {
    this.options = { ...this.options, ...changes };
    const { type = 'date', initialDate, minDate, maxDate, handleDatePicked } = this.options;
    Keyboard.dismiss();
    MC.open({
      key: KEY,
      style: { padding: 0 },
      content: (
        <DateTimeChooser
          type={type}
          date={initialDate}
          minDate={minDate}
          maxDate={maxDate}
          onPick={handleDatePicked}
          onCancel={this.closeDateTimePickerModal}
        />
      ),
    });
  };

  closeDateTimePickerModal = (): void => MC.close(KEY);
}
