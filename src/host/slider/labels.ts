import type { StyleProp, TextStyle } from 'react-native';
import { Handles } from './handles';

/** A text that the phone writes by itself, without the application drawing anything. */
interface Label {
  write(text: string): void;
}

export const labels = new Handles<Label>();

export interface NativeLabelProps {
  /** Stands there until something else is written. */
  text: string;
  style?: StyleProp<TextStyle>;
  onHandle(handle: number): void;
}
