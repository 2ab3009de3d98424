/*
 * Draws a full-window message with a logo and a single button, for when the data cannot be opened
 * or the main part fails to load. It brings its own theme context, since it stands outside
 * AppContainer, and leaves the button's action to its caller.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '../ui/kit/Button';
import { Text } from '../ui/kit/Text';
import { LogoSVG } from '../ui/pictures/art/brand';
import { THEMES, ThemeContext, Typography, themeContextValue, useTheme } from '../ui/theme';
import { ScreenArea } from './ScreenArea';

interface NoticeProps {
  text: string;
  button: string;
  /**
   * App sets this while an opening is under way, so that a second one cannot start beside it.
   */
  disabled?: boolean;
  onPress: () => void;
}

const AT_START = themeContextValue(THEMES.AMBER);

/** Fills the window when the application cannot be used as it is, and says why. */
export const Notice = (props: NoticeProps) => (
  <ThemeContext value={AT_START}>
    <ScreenArea>
      <Words {...props} />
    </ScreenArea>
  </ThemeContext>
);

/**
 * A component of its own because useTheme has to run below the provider that Notice renders.
 */
function Words({ text, button, disabled, onPress }: NoticeProps) {
  const { themeName } = useTheme();
  return (
    <View style={styles.page}>
      <LogoSVG themeName={themeName} width={140} />
      <Text accessibilityRole="alert" style={styles.text}>
        {text}
      </Text>
      <Button title={button} disabled={disabled} onPress={onPress} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 32 },
  text: { ...Typography.l, lineHeight: 24, maxWidth: 360, textAlign: 'center' },
  button: { minWidth: 160, paddingHorizontal: 16 },
});
