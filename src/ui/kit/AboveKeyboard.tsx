import { type ReactNode, useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

/** An iPhone tells both, the first one in time to move along with it; Android tells the second alone. */
const STEPS = ['Will', 'Did'] as const;

/** Where the phone's keyboard begins, in points from the window's upper edge; nothing without one. */
function useKeyboardTop(): number | undefined {
  const [top, setTop] = useState(() =>
    Keyboard.isVisible() ? Keyboard.metrics()?.screenY : undefined,
  );
  useEffect(() => {
    const subscriptions = STEPS.flatMap((step) =>
      (['Show', 'Hide'] as const).map((way) =>
        Keyboard.addListener(`keyboard${step}${way}`, (event) => {
          if (step === 'Will') Keyboard.scheduleLayoutAnimation(event);
          // The place of one that goes leaves out the window's bars on Android.
          setTop(way === 'Show' ? event.endCoordinates.screenY || undefined : undefined);
        }),
      ),
    );
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return top;
}

/**
 * Fills its parent, which begins at the window's upper edge, as far as the phone's keyboard leaves room. The
 * toolkit's own view knows nothing of a keyboard that is there already, and would leave a gap after another.
 */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const top = useKeyboardTop();
  const [bottom, setBottom] = useState(0);
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => setBottom(layout.y + layout.height)}
      style={[styles.full, { paddingBottom: Math.max(0, bottom - (top ?? bottom)) }]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ full: { flex: 1 } });
