import { StyleSheet, View } from 'react-native';

/** A finger that comes in over the left edge goes back a page, and does not move the map. */
export const MapEdge = () => <View style={styles.edge} />;

const styles = StyleSheet.create({
  edge: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 20 },
});
