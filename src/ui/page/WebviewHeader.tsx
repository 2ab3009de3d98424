import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getLabel } from '../../store/labels';
import { Icon, Text } from '../kit';
import { type ThemePalette, Typography, useTheme } from '../theme';

/** A place of the header is empty unless its code is the one that it knows. */
const CODES = { title: 101, back: 200 } as const;

interface WebviewHeaderProps {
  left?: { code: number };
  title?: { code: number; text?: string };
  handleBackPress?: (isByHeader: true) => void;
  /** Stands on the right. */
  children?: ReactNode;
}

/** The head of a page of the service, which may set it by codes. */
export function WebviewHeader({
  left = { code: CODES.back },
  title,
  handleBackPress,
  children,
}: WebviewHeaderProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingTop: top, height: 54 + top }]}>
      {left.code === CODES.back && (
        <Icon
          name="arrleft"
          size={16}
          color={theme.TextPrimary}
          accessibilityLabel={getLabel('BACK_TEXT')}
          onPress={() => handleBackPress?.(true)}
        />
      )}
      <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
        {title?.code === CODES.title && title.text}
      </Text>
      {children}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 16,
      paddingHorizontal: 16,
      backgroundColor: theme.HeaderPrimary,
      boxShadow: '0 2px 6px #00000033',
      zIndex: 1,
    },
    title: { ...Typography.l, ...Typography.bold, flex: 1, color: theme.TextPrimary },
  });
