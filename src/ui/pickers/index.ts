/** What times, dates and numbers are chosen with. */

export { DatePickerModal } from './DatePickerModal';
export { FloatingLabelDate } from './FloatingLabelDate';
export { CustomDateRangePicker } from './range/CustomDateRangePicker';
export { DateRangeDropDown } from './range/DateRangeDropDown';
export type { RangeOption, RangeOptions } from './range/Dropdown';
export { TimePicker } from './TimePicker';
export { WheelNumberPicker } from './WheelNumberPicker';
