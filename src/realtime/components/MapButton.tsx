import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Icon, Touchable } from '../../ui/kit';
import { type ThemePalette, useTheme } from '../../ui/theme';

export const BUTTON = 45;

interface MapButtonProps {
  /** What a screen reader calls it. */
  name: string;
  glyph: string;
  size?: number;
  isOn?: boolean;
  /** It does not work for want of something. */
  isWarning?: boolean;
  onPress: () => void;
  /** Lies over the glyph. */
  children?: ReactNode;
}

/** A round button that floats over the map. */
export function MapButton({
  name,
  glyph,
  size = 22,
  isOn,
  isWarning,
  onPress,
  children,
}: MapButtonProps) {
  const { theme, styles } = useTheme(makeStyles);
  const color = isOn ? theme.Primary : theme.TextSecondary;
  return (
    <Touchable
      accessibilityLabel={name}
      // Browsers know pressed buttons, phones selected ones.
      aria-pressed={isOn}
      accessibilityState={{ selected: isOn }}
      activeOpacity={0.7}
      onPress={onPress}
      style={styles.button}
    >
      <Icon name={glyph} size={size} color={isWarning ? theme.ErrorPrimary : color} />
      {children}
    </Touchable>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    button: {
      width: BUTTON,
      height: BUTTON,
      borderRadius: BUTTON / 2,
      borderWidth: 1,
      borderColor: theme.TextInverted,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.CardTertiary,
      boxShadow: '0 2px 8px #00000033',
    },
  });
