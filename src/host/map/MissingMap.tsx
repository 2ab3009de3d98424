import { StyleSheet, Text, View } from 'react-native';

/** In the place of a map that this device can't draw. */
export const MissingMap = ({ text }: { text: string }) => (
  <View style={styles.missing}>
    <Text style={styles.words}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  missing: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: '#3a424b',
  },
  words: {
    // Below the middle, where a page may have a pin.
    marginTop: 48,
    color: '#fff',
    fontFamily: 'NunitoSans-regular',
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
  },
});
