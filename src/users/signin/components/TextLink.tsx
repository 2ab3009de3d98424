import { StyleSheet, type TextStyle } from 'react-native';
import { Text, Touchable } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

interface TextLinkProps {
  text: string;
  onPress?: () => void;
  /** Works, but is not what the user needs now. */
  quiet?: boolean;
  style?: TextStyle;
}

/** A text that leads somewhere, large enough for a finger. */
export function TextLink({ text, onPress, quiet = false, style }: TextLinkProps) {
  const { styles } = useTheme(makeStyles);
  return (
    <Touchable accessibilityRole="link" onPress={onPress} style={styles.area}>
      <Text style={[styles.text, quiet && styles.quiet, style]}>{text}</Text>
    </Touchable>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    area: { alignSelf: 'center', justifyContent: 'center', minHeight: 44, minWidth: 44 },
    text: { ...Typography.m, ...Typography.bold, textAlign: 'center', color: theme.Primary },
    quiet: { color: theme.InputTitle },
  });
