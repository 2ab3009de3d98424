export type { NativeLabelProps } from './labels';
export { NativeLabel } from './NativeLabel';
export { RangeSlider, type RangeSliderProps } from './RangeSlider';
export type { SliderConfig, Thumb } from './Slider';
