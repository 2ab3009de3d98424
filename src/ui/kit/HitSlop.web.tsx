import { type PressableProps, View } from 'react-native';

/** Widens the touch area of the control around it; a browser knows no other way. */
export function HitSlop({ by }: { by: PressableProps['hitSlop'] }) {
  if (!by) return null;
  const {
    top = 0,
    bottom = 0,
    left = 0,
    right = 0,
  } = typeof by === 'number' ? { top: by, bottom: by, left: by, right: by } : by;
  return (
    <View
      style={{ position: 'absolute', top: -top, bottom: -bottom, left: -left, right: -right }}
    />
  );
}
