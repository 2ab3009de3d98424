/**
 * Describes what a date or time chooser receives and how it answers.
 */
export type PickerType = 'date' | 'time';

export interface DateTimeChooserProps {
  type: PickerType;
  date: Date;
  minDate?: Date;
  maxDate?: Date;
  onPick: (date: Date) => void;
  onCancel: () => void;
}
