export { NativeLabel } from './NativeLabel';
export { RangeSlider } from './RangeSlider';
export type { SliderConfig } from './Slider';
