import PhoneSlider from '@react-native-community/slider';
import type { StyleProp, ViewStyle } from 'react-native';

/** Values are whole units, such as seconds; a key moves it by one. */
export interface SliderProps {
  accessibilityLabel: string;
  /** How a screen reader says the value. */
  valueText?: string;
  value: number;
  /** The value at its end; it begins at 0. */
  max: number;
  onChange: (value: number) => void;
  color: string;
  /** Colours what lies beyond the thumb. */
  restColor: string;
  style?: StyleProp<ViewStyle>;
}

/** Chooses a place along a line, such as the moment in a video. */
export const Slider = ({ valueText, max, onChange, color, restColor, ...props }: SliderProps) => (
  <PhoneSlider
    {...props}
    accessibilityValue={{ text: valueText }}
    maximumValue={max}
    step={1}
    onValueChange={onChange}
    thumbTintColor={color}
    minimumTrackTintColor={color}
    maximumTrackTintColor={restColor}
  />
);
