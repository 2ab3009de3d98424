import { type ReactNode, useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import {
  SafeAreaFrameContext,
  SafeAreaInsetsContext,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
import { useSilence } from '../ui/overlay/covered';
import { useTheme } from '../ui/theme';

/**
 * The part of the window that screens have: all above the phone's gesture bar. To whoever asks
 * within it, it is the whole window, so that nobody keeps clear of the bar a second time.
 */
export function ScreenArea({ children }: { children: ReactNode }) {
  const { theme } = useTheme();
  const insets = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const { bottom } = insets;
  const within = useMemo(() => ({ ...insets, bottom: 0 }), [insets]);
  const frame = useMemo(
    () => ({ x: 0, y: 0, width, height: height - bottom }),
    [width, height, bottom],
  );
  return (
    <View
      {...useSilence()}
      style={[styles.window, { paddingBottom: bottom, backgroundColor: theme.Background }]}
    >
      <SafeAreaFrameContext value={frame}>
        <SafeAreaInsetsContext value={within}>{children}</SafeAreaInsetsContext>
      </SafeAreaFrameContext>
    </View>
  );
}

const styles = StyleSheet.create({ window: { flex: 1 } });
