import { StyleSheet, View } from 'react-native';
import { AUDIO_LANG } from '../../store/constants';
import { Text, Touchable } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

export interface MenuItem {
  title: string;
  /** Entries to choose from; without them the item itself is pressed. */
  subMenu?: readonly string[];
  /** Hears the place of the entry. */
  onItemPress: (entry: number) => void;
}

interface SelectMenuProps {
  menuItems: readonly MenuItem[];
  /** The language in which the guides are spoken. */
  selectedItem?: string | null;
}

/** What the user can do beside the installation. */
export function SelectMenu({ menuItems, selectedItem }: SelectMenuProps) {
  const { styles } = useTheme(makeStyles);
  return (
    <View style={styles.menu}>
      {menuItems.map(({ title, subMenu, onItemPress }) =>
        subMenu ? (
          <View key={title} accessibilityRole="radiogroup" accessibilityLabel={title}>
            <Text style={[styles.title, styles.row]}>{title}</Text>
            {subMenu.map((entry, i) => {
              const isSelected = selectedItem === AUDIO_LANG[i];
              return (
                <Touchable
                  key={entry}
                  accessibilityRole="radio"
                  aria-checked={isSelected}
                  onPress={() => onItemPress(i)}
                  style={[styles.row, styles.entry, isSelected && styles.selected]}
                >
                  <Text style={Typography.m}>{entry}</Text>
                </Touchable>
              );
            })}
          </View>
        ) : (
          <Touchable key={title} onPress={() => onItemPress(0)} style={styles.row}>
            <Text style={styles.title}>{title}</Text>
          </Touchable>
        ),
      )}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    menu: {
      alignSelf: 'flex-end',
      minWidth: 200,
      marginHorizontal: 16,
      paddingVertical: 8,
      borderRadius: 4,
      backgroundColor: theme.HeaderBackground,
    },
    row: { minHeight: 44, justifyContent: 'center', paddingVertical: 8, paddingHorizontal: 16 },
    title: { ...Typography.m, ...Typography.bold, color: theme.TextPrimary },
    entry: { paddingLeft: 32 },
    selected: { backgroundColor: theme.OptionSelectBackground },
  });
