/*
 * Animates the opacity whenever isShown changes, and keeps the children mounted until a fade out
 * has finished.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';

interface FadeProps {
  isShown: boolean;
  /** In ms. */
  duration?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Has its content fade in and out; what is not to be seen is not there. */
export function Fade({ isShown, duration = 500, style, children }: FadeProps) {
  const [opacity] = useState(() => new Animated.Value(isShown ? 1 : 0));
  const [isThere, setThere] = useState(isShown);
  useEffect(() => {
    // Mounted at once when shown, but unmounted only at the end.
    if (isShown) setThere(true);
    const fade = Animated.timing(opacity, {
      toValue: isShown ? 1 : 0,
      duration,
      useNativeDriver: true,
    });
    // A fade cut short reports finished as false, so turning back midway doesn't remove the
    // content.
    fade.start(({ finished }) => finished && setThere(isShown));
    return () => fade.stop();
  }, [opacity, isShown, duration]);
  // isShown counts too, because isThere follows only after this render.
  if (!isThere && !isShown) return null;
  return (
    <Animated.View
      pointerEvents={isShown ? 'box-none' : 'none'}
      aria-hidden={!isShown || undefined}
      style={[style, { opacity }]}
    >
      {children}
    </Animated.View>
  );
}
