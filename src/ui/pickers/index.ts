/** What times, dates and numbers are chosen with. */

export { DatePickerModal } from './DatePickerModal';
export { FloatingLabelDate } from './FloatingLabelDate';
export { CustomDateRangePicker, type DateRangeOptions } from './range/CustomDateRangePicker';
export { DateRangeDropDown, type DateRangeDropDownProps } from './range/DateRangeDropDown';
export type { DropdownHandle, RangeOption, RangeOptions } from './range/Dropdown';
export { TimePicker } from './TimePicker';
export { WheelNumberPicker } from './WheelNumberPicker';
