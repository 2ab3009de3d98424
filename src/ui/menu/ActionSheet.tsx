/*
 * Draws a menu's options as rows of full text, with a cancel row added after them. showMenu puts
 * it in a bottom sheet under MENU_KEY, the key that chooseFromMenu closes, so a press on a row
 * first takes the sheet away and then runs that row's action. The cancel row carries no action,
 * which leaves the closing alone.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store/labels';
import { Text } from '../kit/Text';
import { Touchable } from '../kit/Touchable';
import { type ThemePalette, Typography, useTheme } from '../theme';
import { chooseFromMenu, type MenuOption } from './Menu';

/**
 * Of each option only text and onPress count here; color and disabled are read by Menu, not by
 * this sheet.
 */
interface ActionSheetProps {
  title?: string;
  options: readonly MenuOption[];
}

/** The choices of a menu as an iPhone shows them: across the screen, with a way out at the end. */
export function ActionSheet({ title, options }: ActionSheetProps) {
  // The cancel row comes last, so its index equals options.length: with two options the rows are
  // 0, 1 and 2, and row 2 gets the bold style. The first row has a line above it only when a title
  // stands there to be parted from.
  const { styles } = useTheme(makeStyles);
  return (
    <View accessibilityRole="menu">
      {title ? (
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
      ) : null}
      {[...options, { text: getLabel('CANCEL_BUTTON') }].map((option, i) => (
        <Touchable
          // biome-ignore lint/suspicious/noArrayIndexKey: a choice is its place in the menu
          key={i}
          accessibilityRole="menuitem"
          onPress={() => chooseFromMenu(option)}
          style={[styles.option, (i > 0 || title) && styles.ruled]}
        >
          <Text style={[styles.text, i === options.length && styles.cancel]}>{option.text}</Text>
        </Touchable>
      ))}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    title: {
      ...Typography.s,
      paddingVertical: 12,
      textAlign: 'center',
      color: theme.TextSecondary,
    },
    option: { minHeight: 52, alignItems: 'center', justifyContent: 'center' },
    ruled: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: theme.BorderSenary },
    text: { ...Typography.l, color: theme.TextPrimary },
    cancel: { ...Typography.bold, color: theme.Primary },
  });
