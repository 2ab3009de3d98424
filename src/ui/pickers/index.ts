/** What times, dates and numbers are chosen with. */

export { DatePickerModal } from './DatePickerModal';
export { FloatingLabelDate } from './FloatingLabelDate';
export { TimePicker } from './TimePicker';
export { WheelNumberPicker } from './WheelNumberPicker';
