/*
 * Lays the look of a secondary button over the shared `Button`: a transparent ground, with title,
 * icon and border all in the theme's primary colour, so that they change together.
 */
import { StyleSheet } from 'react-native';
import type { GlyphName } from '../store/constants';
import { Button, Icon } from '../ui/kit';
import { type ThemePalette, useTheme } from '../ui/theme';

interface OutlinedButtonProps {
  title: string;
  /** Stands before the title. */
  icon?: GlyphName;
  onPress: () => void;
}

/** What can also be done on a page, beside its main button. */
export function OutlinedButton({ title, icon, onPress }: OutlinedButtonProps) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <Button
      title={title}
      titleStyle={{ color: theme.Primary }}
      prefix={icon && <Icon name={icon} size={14} color={theme.Primary} />}
      onPress={onPress}
      style={styles.button}
      containerStyle={styles.place}
    />
  );
}

/**
 * `place` stretches the container across the parent, while `button` sets icon and title in a row,
 * 8 apart.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    place: { alignSelf: 'stretch' },
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      height: 48,
      borderColor: theme.Primary,
      backgroundColor: theme.Transparent,
    },
  });
