/*
 * Draws a rounded button with a filter glyph, a title and, when the count is above zero, a badge
 * with the number. It holds no state: title and count come from the caller, and a press goes
 * straight to `onPress`.
 */
import { StyleSheet, View } from 'react-native';
import { type ThemePalette, Typography, useTheme } from '../theme';
import { Icon } from './Icon';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface FilterPillProps {
  title: string;
  /** How many choices are in force. */
  count: number;
  onPress: () => void;
}

/** Opens the choices that a list is filtered by, and tells how many there are. */
export function FilterPill({ title, count, onPress }: FilterPillProps) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <Touchable onPress={onPress} style={[styles.pill, count > 0 && styles.active]}>
      <Icon name="maze-filter" size={16} color={theme.TextSecondary} />
      <Text style={styles.text}>{title}</Text>
      {count > 0 && (
        <View style={styles.badge}>
          <Text style={styles.count}>{count}</Text>
        </View>
      )}
    </Touchable>
  );
}

/**
 * An idle pill has a border in the colour of its own background, so turning active recolours the
 * border without changing the size. The badge is a circle of 16 that widens for longer numbers.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    pill: {
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'flex-start',
      gap: 8,
      minHeight: 40,
      paddingHorizontal: 14,
      borderWidth: 1,
      borderRadius: 20,
      borderColor: theme.CardTertiary,
      backgroundColor: theme.CardTertiary,
    },
    active: { borderColor: theme.Primary },
    text: { ...Typography.s, ...Typography.bold, color: theme.TextSecondary },
    badge: {
      minWidth: 16,
      height: 16,
      borderRadius: 8,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.Primary,
    },
    count: { ...Typography.xs, color: theme.TextInverted },
  });
