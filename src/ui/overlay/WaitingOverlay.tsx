import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { platform } from '../../host';
import { getLabel } from '../../store/labels';
import { Text } from '../kit/Text';
import { Palette } from '../theme';

/** Covers the window while the user waits for the answer to a request. */
export const WaitingOverlay = () => (
  <View
    accessibilityRole="progressbar"
    accessibilityLabel={getLabel('PROCESSING_REQUEST')}
    style={styles.veil}
  >
    <View style={styles.card}>
      <ActivityIndicator
        aria-hidden
        size={platform.isAndroid ? 60 : 20}
        color={Palette.PureWhite}
      />
      <Text style={styles.text}>{getLabel('PROCESSING_REQUEST')}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(52, 52, 52, 0.4)',
  },
  // The screen stays visible around it, but no text shines through.
  card: {
    alignItems: 'center',
    gap: 10,
    margin: 20,
    padding: 20,
    borderRadius: 15,
    backgroundColor: '#000000E6',
  },
  text: { textAlign: 'center', color: Palette.PureWhite },
});
