/*
 * Draws a row of choices that acts as a radio group, with the chosen one in the primary colour.
 * The choice itself is held by the caller: a press only calls onChoose, and the row changes when a
 * new value comes back in chosen. Cells share the width evenly, and an empty view takes up the
 * places left over.
 */
import { StyleSheet, View } from 'react-native';
import { type GlyphName, MIN_VEH_TYPES } from '../../store/constants';
import { Icon, Text, Touchable } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

interface Choice {
  /**
   * Identifies the choice and is its React key, so it has to be unique within a row.
   */
  value: number;
  icon: GlyphName;
  name: string;
}

interface ChoiceRowProps {
  title: string;
  choices: readonly Choice[];
  /**
   * With null, or a value that isn't among the choices, no ring is marked.
   */
  chosen: number | null;
  /** So many choices would fit, so that the rows of a page line up. */
  places?: number;
  onChoose: (value: number) => void;
}

/** A few things to choose one of, each a glyph in a ring with its name below. */
export function ChoiceRow({ title, choices, chosen, places = 0, onChoose }: ChoiceRowProps) {
  const { theme, styles } = useTheme(makeStyles);
  // How many cells are missing from a full row. With 5 places, 2 choices and a minimum no higher
  // than 5, it is 3. The empty view then takes three fifths of the width, and the two cells stay
  // as wide as those in a row of five. Zero or less adds no view.
  const spare = Math.max(MIN_VEH_TYPES, places) - choices.length;
  return (
    <View style={styles.block}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <View accessibilityRole="radiogroup" aria-label={title} style={styles.row}>
        {choices.map(({ value, icon, name }) => {
          const isChosen = value === chosen;
          // Ring and glyph share this colour; the name changes only when it is chosen.
          const color = isChosen ? theme.Primary : theme.DisabledTertiary;
          return (
            <Touchable
              key={value}
              accessibilityRole="radio"
              aria-checked={isChosen}
              activeOpacity={0.6}
              onPress={() => onChoose(value)}
              style={styles.cell}
            >
              <View style={[styles.ring, { borderColor: color }]}>
                <Icon name={icon} size={26} color={color} />
              </View>
              <Text style={[styles.name, isChosen && { color: theme.Primary }]}>{name}</Text>
            </Touchable>
          );
        })}
        {spare > 0 && <View style={{ flex: spare }} />}
      </View>
    </View>
  );
}

/**
 * The radius of a ring is half its side, 26 of 52, which makes it a circle.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    block: { gap: 12 },
    title: { ...Typography.l, ...Typography.bold, color: theme.TextPrimary },
    row: { flexDirection: 'row' },
    cell: { flex: 1, alignItems: 'center', gap: 6, paddingHorizontal: 2 },
    ring: {
      width: 52,
      height: 52,
      borderRadius: 26,
      borderWidth: 1.5,
      alignItems: 'center',
      justifyContent: 'center',
    },
    name: { ...Typography.s, textAlign: 'center', color: theme.TextSecondary },
  });
