import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { platform } from '../../host';
import { getLabel } from '../../store/labels';
import { Text } from '../kit/Text';
import { Palette } from '../theme';

/** Covers the window while the user waits for the answer to a request. */
export const WaitingOverlay = () => (
  <View accessibilityRole="progressbar" style={styles.veil}>
    <ActivityIndicator size={platform.isAndroid ? 60 : 20} color={Palette.PureWhite} />
    <Text style={styles.text}>{getLabel('PROCESSING_REQUEST')}</Text>
  </View>
);

const styles = StyleSheet.create({
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    backgroundColor: 'rgba(52, 52, 52, 0.4)',
  },
  text: { color: Palette.PureWhite },
});
