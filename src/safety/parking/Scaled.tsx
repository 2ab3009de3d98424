import type { ReactNode } from 'react';
import { View } from 'react-native';

interface ScaledProps {
  /** The size that the picture was drawn in. */
  size: readonly [width: number, height: number];
  /** The most that there is room for. */
  within: readonly [width: number, height: number];
  children: ReactNode;
}

/** Shrinks a picture that has only one size to the room that there is. */
export function Scaled({ size: [width, height], within, children }: ScaledProps) {
  const scale = Math.min(1, within[0] / width, within[1] / height);
  return (
    <View style={{ width: width * scale, height: height * scale }}>
      <View style={{ width, height, transformOrigin: 'top left', transform: [{ scale }] }}>
        {children}
      </View>
    </View>
  );
}
