/*
 * Offers one choice from a list in two looks, the compact RadioGroup and the full-width rows of
 * RadioButton. Both get their state from useChoice, which remembers the chosen value and reports
 * each tap, and both compare that value with each option's to pick the glyph and colours. The
 * choice is kept here, so the caller learns of it only through onSelect.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { type ThemePalette, Typography, useTheme } from '../theme';
import { Icon } from './Icon';
import { Text } from './Text';
import { Touchable } from './Touchable';

export interface RadioOption<Value extends number = number> {
  /**
   * Identifies the option, as React key and as what is compared with the choice, so it has to be
   * unique in its list. Two options with the same value would both look chosen.
   */
  value: Value;
  title: string;
  /**
   * RadioGroup draws the title alone; descriptions and icon appear only in RadioButton.
   */
  desc?: string;
  subDesc?: string;
  icon?: string;
}

interface RadioProps<Option extends RadioOption> {
  options: readonly Option[];
  /** The choice at the start; the list then follows the user's taps. */
  selectedValue?: number;
  /**
   * Gets the whole option on each tap, even on the one already chosen, so the caller must be able
   * to bear repeats.
   */
  onSelect: (option: Option) => void;
}

/**
 * Holds the choice for either look. selectedValue is only the initial state, so a caller that
 * wants to reset the list has to remount it, for instance with a new key. Left out, it is 0, which
 * marks an option of value 0 if there is one and otherwise none.
 */
function useChoice<Option extends RadioOption>({
  selectedValue = 0,
  onSelect,
}: RadioProps<Option>) {
  const [chosen, setChosen] = useState(selectedValue);
  const choose = (option: Option) => {
    // The caller is told before the mark moves, so if onSelect throws, the old option stays
    // chosen.
    onSelect(option);
    setChosen(option.value);
  };
  return [chosen, choose] as const;
}

const glyphFor = (isChosen: boolean) => (isChosen ? 'radio-on' : 'radio-off');

interface RadioGroupProps<Option extends RadioOption> extends RadioProps<Option> {
  containerStyle?: StyleProp<ViewStyle>;
  optionStyle?: StyleProp<ViewStyle>;
}

/** A compact list of options, in a layout that the caller gives. */
export function RadioGroup<Option extends RadioOption>(props: RadioGroupProps<Option>) {
  const { theme, styles } = useTheme(makeStyles);
  const [chosen, choose] = useChoice(props);
  return (
    <View accessibilityRole="radiogroup" style={[styles.group, props.containerStyle]}>
      {props.options.map((option) => {
        const isChosen = option.value === chosen;
        return (
          <Touchable
            key={option.value}
            accessibilityRole="radio"
            accessibilityLabel={option.title}
            aria-checked={isChosen}
            activeOpacity={0.66}
            onPress={() => choose(option)}
            style={[styles.groupOption, props.optionStyle]}
          >
            <Icon
              name={glyphFor(isChosen)}
              size={20}
              color={isChosen ? theme.Primary : theme.TextSecondary}
            />
            <Text style={styles.groupTitle}>{option.title}</Text>
          </Touchable>
        );
      })}
    </View>
  );
}

/** A complete set of styles for the rows of `RadioButton`. */
interface RadioButtonStyles {
  container: StyleProp<ViewStyle>;
  icon?: StyleProp<TextStyle>;
  active: StyleProp<TextStyle>;
  inactive: StyleProp<TextStyle>;
  descContainer: StyleProp<ViewStyle>;
  title: StyleProp<TextStyle>;
  desc: StyleProp<TextStyle>;
  subDesc: StyleProp<TextStyle>;
  bottomSeparator: StyleProp<ViewStyle>;
}

interface RadioButtonProps<Option extends RadioOption> extends RadioProps<Option> {
  /**
   * Draws a line below each row, the last one included.
   */
  enableSeparator?: boolean;
  optionStyle?: RadioButtonStyles;
}

/** Full-width rows of which one is chosen, with room for descriptions. */
export function RadioButton<Option extends RadioOption>(props: RadioButtonProps<Option>) {
  // Called even when optionStyle is given, because hooks must run in the same order on each
  // render.
  const own = useTheme(makeStyles).styles;
  // The two sets are not merged: a given one replaces the built-in one whole, separator included.
  const styles: RadioButtonStyles = props.optionStyle ?? own;
  const [chosen, choose] = useChoice(props);
  // The rows are returned as a bare array, so they become direct children of the caller's
  // container.
  return props.options.map((option) => {
    const isChosen = option.value === chosen;
    // Used for the option's own icon and for the radio glyph, so both change colour together. The
    // active or inactive style comes second and wins over the icon style.
    const glyphStyle = [styles.icon, isChosen ? styles.active : styles.inactive];
    return (
      <View key={option.value} style={props.enableSeparator && styles.bottomSeparator}>
        <Touchable
          accessibilityRole="radio"
          accessibilityLabel={option.title}
          aria-checked={isChosen}
          activeOpacity={0.66}
          onPress={() => choose(option)}
          style={styles.container}
        >
          {option.icon && <Icon name={option.icon} size={25} style={glyphStyle} />}
          <View style={styles.descContainer}>
            <Text style={styles.title}>{option.title}</Text>
            {option.desc && <Text style={styles.desc}>{option.desc}</Text>}
            {option.subDesc && <Text style={styles.subDesc}>{option.subDesc}</Text>}
          </View>
          <Icon name={glyphFor(isChosen)} size={20} style={glyphStyle} />
        </Touchable>
      </View>
    );
  });
}

/**
 * One sheet serves both looks: the keys that begin with "group" belong to RadioGroup, the others
 * are the defaults of RadioButton.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    group: { width: '100%' },
    groupOption: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
    groupTitle: { flexShrink: 1 },
    container: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 44,
      paddingVertical: 8,
    },
    active: { color: theme.Primary },
    inactive: { color: theme.TextSecondary },
    descContainer: { flex: 1 },
    title: { ...Typography.l, color: theme.TextPrimary },
    desc: { ...Typography.l, color: theme.TextSecondary },
    subDesc: { ...Typography.s, fontWeight: '700', color: theme.TextSecondary },
    bottomSeparator: { borderBottomWidth: 1, borderBottomColor: theme.FilledInputStroke },
  });
