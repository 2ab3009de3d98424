import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getLabel } from '../../store';
import type { GlyphName } from '../../store/constants';
import { Icon, Text, Touchable } from '../../ui/kit';
import { Speaking } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

export interface HeaderIcon {
  icon: GlyphName;
  label: string;
  /** Stands out, as the guide speaks of it. */
  isActive?: boolean;
  onPress: () => void;
}

interface CustomHeaderProps {
  title: string;
  /** Without it there is no way back. */
  goBack?: () => void;
  icons?: readonly HeaderIcon[];
  /** The guide of the page is being read out. */
  isPlaying?: boolean;
}

/** A second press within this time, in ms, was meant for the page before. */
const BACK_GUARD = 3000;

/** The head of every page of the installation. */
export function CustomHeader({ title, goBack, icons = [], isPlaying = false }: CustomHeaderProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { top } = useSafeAreaInsets();
  const lastBack = useRef(-BACK_GUARD);
  const back = () => {
    const now = performance.now();
    if (now - lastBack.current < BACK_GUARD) return;
    lastBack.current = now;
    goBack?.();
  };
  return (
    <View style={[styles.bar, { paddingTop: top, height: 54 + top }]}>
      {goBack && (
        <Icon
          name="arrleft"
          size={15}
          color={theme.FilledInputStroke}
          accessibilityLabel={getLabel('BACK_TEXT')}
          onPress={back}
        />
      )}
      <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {icons.map(({ icon, label, isActive, onPress }) => (
        <Touchable key={icon} accessibilityLabel={label} onPress={onPress} style={styles.area}>
          {icon === 'replay' && isPlaying ? (
            <Speaking />
          ) : (
            <View style={[styles.disc, isActive && styles.active]}>
              <Icon
                name={icon}
                size={icon === 'replay' ? 23 : 18}
                color={isActive ? theme.TextInverted : theme.FilledInputStroke}
              />
            </View>
          )}
        </Touchable>
      ))}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: 16,
      borderBottomWidth: 1,
      borderBottomColor: theme.BatteryStroke,
      backgroundColor: theme.HeaderBackground,
    },
    title: {
      ...Typography.l,
      ...Typography.bold,
      flex: 1,
      marginLeft: 16,
      color: theme.TextPrimary,
    },
    area: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    disc: {
      width: 30,
      height: 30,
      borderRadius: 15,
      alignItems: 'center',
      justifyContent: 'center',
    },
    active: { backgroundColor: theme.Primary },
  });
