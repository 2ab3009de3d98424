/*
 * Lays out up to two outlined buttons of equal width in a row. Either may be left out, and the
 * remaining one then fills the row.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '../../ui/kit';
import { type ThemePalette, useTheme } from '../../ui/theme';

/**
 * These are spread onto Button as they are, so their names have to be those of its own props.
 */
interface ButtonProps {
  title: string;
  disable?: boolean;
  onPress: () => void;
}

/** The main button, with another one at its left. */
export function Buttons({ second, first }: { second?: ButtonProps; first?: ButtonProps }) {
  const { theme, styles } = useTheme(makeStyles);
  // Later styles win: the first button takes the primary colour only while it can be pressed, and
  // otherwise keeps the border colour of the outlined style. A missing disable counts as enabled.
  return (
    <View style={styles.row}>
      {second && (
        <Button
          {...second}
          containerStyle={styles.button}
          style={[styles.outlined, { borderColor: theme.TextSecondary }]}
          titleStyle={{ color: theme.TextSecondary }}
        />
      )}
      {first && (
        <Button
          {...first}
          containerStyle={styles.button}
          style={[styles.outlined, !first.disable && { borderColor: theme.Primary }]}
          titleStyle={!first.disable && { color: theme.Primary }}
        />
      )}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: 12 },
    button: { flex: 1 },
    outlined: {
      height: 'auto',
      minHeight: 44,
      paddingVertical: 6,
      paddingHorizontal: 8,
      borderRadius: 8,
      borderColor: theme.BorderPrimary,
      backgroundColor: theme.Transparent,
    },
  });
