import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { picture } from '../../ui/pictures/picture';

const RING = '#AAAAAA';

/** The tip of a pin, below the round part. */
export const ExtendedTopTriangle = picture<{ primary: string }>({
  size: [10, 6],
  shapes: ({ primary }) => [
    { path: 'M5 6L-2 0H12Z', fill: primary },
    { path: 'M-2 0L5 6L12 0', stroke: RING, strokeWidth: 0.5 },
  ],
});

interface PhotoPinProps {
  /** The address of the photo. */
  photo?: string;
  color: string;
  style?: StyleProp<ViewStyle>;
}

/** A vehicle's photo as a pin in its colour. */
export const PhotoPin = ({ photo, color, style }: PhotoPinProps) => (
  <View style={[styles.pin, style]}>
    <View style={styles.ring}>
      <Image source={{ uri: photo }} style={[styles.photo, { borderColor: color }]} />
    </View>
    <ExtendedTopTriangle primary={color} style={styles.tip} />
  </View>
);

const styles = StyleSheet.create({
  pin: { alignItems: 'center' },
  ring: { borderWidth: 1, borderRadius: 19, borderColor: RING },
  photo: { width: 35, height: 35, borderWidth: 3, borderRadius: 17.5 },
  tip: { marginTop: -1 },
});
