import { StyleSheet, View } from 'react-native';
import { Button } from '../ui/kit/Button';
import { Text } from '../ui/kit/Text';
import { LogoSVG } from '../ui/pictures/art/brand';
import { type ThemePalette, Typography, useTheme } from '../ui/theme';

interface NoticeProps {
  text: string;
  button: string;
  disabled: boolean;
  onPress: () => void;
}

/** Fills the window when the application cannot be used as it is, and says why. */
export function Notice({ text, button, disabled, onPress }: NoticeProps) {
  const { styles, themeName } = useTheme(makeStyles);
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

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 24,
      padding: 32,
      backgroundColor: theme.Background,
    },
    text: { ...Typography.l, lineHeight: 24, maxWidth: 360, textAlign: 'center' },
    button: { minWidth: 160, paddingHorizontal: 16 },
  });
