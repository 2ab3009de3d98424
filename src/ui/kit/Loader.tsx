/*
 * Covers its parent with a translucent layer holding a spinner and an optional text, which also
 * serves as the label for screen readers.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { getLabel } from '../../store/labels';
import { Palette } from '../theme';
import { Text } from './Text';

interface LoaderProps {
  color?: string;
  subText?: string;
}

/** A veil over its parent while something is under way. */
export const Loader = ({ color = Palette.PureWhite, subText }: LoaderProps) => (
  <View
    accessibilityRole="progressbar"
    accessibilityLabel={subText ?? getLabel('LOADING')}
    style={[StyleSheet.absoluteFill, styles.veil]}
  >
    <View style={styles.box}>
      <ActivityIndicator aria-hidden size="large" color={color} />
    </View>
    {subText ? <Text>{subText}</Text> : null}
  </View>
);

/**
 * The last two hex digits are opacity: 50 is about 31%, 66 is 40%, so the box darkens the veil
 * further behind the spinner.
 */
const styles = StyleSheet.create({
  veil: { alignItems: 'center', justifyContent: 'center', gap: 8, backgroundColor: '#00000050' },
  box: { padding: 16, borderRadius: 10, backgroundColor: '#00000066' },
});
