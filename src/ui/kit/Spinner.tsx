import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { getLabel } from '../../store/labels';

/** Turns while something is under way; a screen reader says so. */
export const Spinner = (props: ActivityIndicatorProps) => (
  <ActivityIndicator accessibilityLabel={getLabel('LOADING')} {...props} />
);
