/*
 * Draws a titled row of options as a radio group and reports each press to the caller. It keeps no
 * state: the caller holds the choice, passes it in as chosen and has to render again after
 * onChoose for the mark to move.
 */
import { StyleSheet, View } from 'react-native';
import { Text, Touchable } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

interface ChoicesProps<Option> {
  title: string;
  options: readonly Option[];
  /**
   * Has to be one of the entries of options itself, not a copy with equal content.
   */
  chosen: Option;
  nameOf: (option: Option) => string;
  onChoose: (option: Option) => void;
}

/** A few buttons of one width, of which one is chosen. */
export function Choices<Option>({
  title,
  options,
  chosen,
  nameOf,
  onChoose,
}: ChoicesProps<Option>) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.block}>
      <Text style={styles.title}>{title}</Text>
      <View accessibilityRole="radiogroup" accessibilityLabel={title} style={styles.row}>
        {options.map((option, place) => {
          // Compared by identity for objects. ProductCard meets this by finding its offer in the
          // very array that it passes as options; after a spread copy no button would be marked.
          const isChosen = option === chosen;
          const name = nameOf(option);
          return (
            <Touchable
              // biome-ignore lint/suspicious/noArrayIndexKey: two of them may have one name
              key={place}
              accessibilityRole="radio"
              aria-checked={isChosen}
              onPress={() => onChoose(option)}
              style={[styles.option, isChosen && { borderColor: theme.Primary }]}
            >
              <Text style={[styles.name, isChosen && { color: theme.Primary }]}>{name}</Text>
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

/**
 * The border has the same width whether or not an option is chosen and only changes its colour, so
 * the row does not shift. Short names still get a button 96 wide, and options that do not fit go
 * on to the next line.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    block: { gap: 8 },
    title: { ...Typography.m, color: theme.TextSecondary },
    row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
    option: {
      alignItems: 'center',
      justifyContent: 'center',
      minWidth: 96,
      minHeight: 44,
      paddingHorizontal: 12,
      borderWidth: 1,
      borderRadius: 8,
      borderColor: theme.DisabledSecondary,
    },
    name: { ...Typography.m, ...Typography.bold, textAlign: 'center', color: theme.TextSecondary },
  });
