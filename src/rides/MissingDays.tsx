import { StyleSheet, View } from 'react-native';
import { getLabel } from '../store';
import { Text, TextButton } from '../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../ui/theme';

/** Says that figures leave days out which nobody could tell of, and asks for them once more. */
export function MissingDays({ onRetry }: { onRetry: () => void }) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.note}>
      <Text accessibilityLiveRegion="polite" style={styles.text}>
        {getLabel('DAYS_MISSING')}
      </Text>
      <TextButton title={getLabel('TRY_AGAIN')} titleColor={theme.Primary} onPress={onRetry} />
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    note: { alignItems: 'center', gap: 4, padding: 12 },
    text: { ...Typography.s, textAlign: 'center', color: theme.TextSecondary },
  });
