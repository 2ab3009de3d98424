/*
 * Draws the bar at the top of a full-screen overlay: a back arrow, then a title. The bar grows by
 * the safe-area inset at the top, so its contents stay below a notch or status bar. It keeps no
 * state, and a tap on the arrow goes straight to the caller's handler.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getLabel } from '../../store/labels';
import { type ThemePalette, Typography, useTheme } from '../theme';
import { Icon } from './Icon';
import { Text } from './Text';

interface ModalHeaderProps {
  /**
   * A string becomes a one-line heading; any other node is drawn as it is and brings its own style
   * and role.
   */
  title?: ReactNode;
  onBackPress?: () => void;
  /**
   * Comes last in the style list, so a height or paddingTop given here replaces the computed one.
   */
  headerStyle?: StyleProp<ViewStyle>;
}

/** The head of an overlay that fills the screen: the way back, and a title. */
export function ModalHeader({ title, onBackPress, headerStyle }: ModalHeaderProps) {
  const { theme, styles } = useTheme(makeStyles);
  // Added to both the padding and the height, which leaves 56 for the contents: an inset of 24
  // makes the bar 80 high.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingTop: top, height: 56 + top }, headerStyle]}>
      <Icon
        name="arrleft"
        size={18}
        color={theme.TextPrimary}
        accessibilityLabel={getLabel('BACK_TEXT')}
        onPress={onBackPress}
      />
      {typeof title === 'string' ? (
        <Text
          accessibilityRole="header"
          allowFontScaling={false}
          numberOfLines={1}
          style={styles.title}
        >
          {title}
        </Text>
      ) : (
        title
      )}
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
      backgroundColor: theme.HeaderBackground,
    },
    title: { ...Typography.l, ...Typography.bold, flex: 1, color: theme.TextPrimary },
  });
