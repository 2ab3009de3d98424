import { useState } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useEvents } from '../../base/bus';
import { picture } from '../../ui/pictures/picture';
import type { MarkedVehicle } from './look';
import { photoPinOf } from './photo';

const RING = '#AAAAAA';

/** The tip of a pin, below the round part. */
export const ExtendedTopTriangle = picture<{ primary: string }>({
  size: [10, 6],
  // The outline is left open at the top, so no line separates the tip from the round part.
  shapes: ({ primary }) => [
    { path: 'M5 6L-2 0H12Z', fill: primary },
    { path: 'M-2 0L5 6L12 0', stroke: RING, strokeWidth: 0.5 },
  ],
});

interface PhotoPinProps {
  vehicle: MarkedVehicle;
  /** The vehicle's own unless given. */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** A vehicle's photo as a pin in its colour, over the stand-in until it has come. */
export function PhotoPin({ vehicle, color, style }: PhotoPinProps) {
  const { uri, standIn, iconColor } = photoPinOf(vehicle);
  // A given colour wins, which lets the marker selector show a choice that is not saved yet.
  const paint = color ?? iconColor;
  // Holds the address that failed and not a mere flag, so a new photo with another address is
  // tried at once.
  const [absent, setAbsent] = useState<string>();
  useEvents({ UPDATE_MWC: () => setAbsent(undefined) });
  return (
    <View style={[styles.pin, style]}>
      <View style={styles.ring}>
        <View style={[styles.photo, { borderColor: paint }]}>
          <Image source={{ uri: standIn }} style={StyleSheet.absoluteFill} />
          {uri !== standIn && uri !== absent && (
            <Image
              source={{ uri }}
              onError={() => setAbsent(uri)}
              style={StyleSheet.absoluteFill}
            />
          )}
        </View>
      </View>
      <ExtendedTopTriangle primary={paint} style={styles.tip} />
    </View>
  );
}

/**
 * With its border the ring is 37 wide, so a radius of 19 makes it a full circle. The tip moves up
 * by 1 to cover the ring's line where they meet.
 */
const styles = StyleSheet.create({
  pin: { alignItems: 'center' },
  ring: { borderWidth: 1, borderRadius: 19, borderColor: RING },
  photo: { width: 35, height: 35, borderWidth: 3, borderRadius: 17.5, overflow: 'hidden' },
  tip: { marginTop: -1 },
});
