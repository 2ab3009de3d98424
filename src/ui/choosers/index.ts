/** Fields that open a list to choose from. */

export { FloatingLabelSelect } from './FloatingLabelSelect';
export { ISDPicker } from './ISDPicker';
export { PickerComponent } from './PickerComponent';
