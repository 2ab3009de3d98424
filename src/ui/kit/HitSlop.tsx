import type { PressableProps } from 'react-native';

/** A phone widens the touch area of a control by itself. */
export const HitSlop = (_props: { by: PressableProps['hitSlop'] }): null => null;
