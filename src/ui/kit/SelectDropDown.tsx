/*
 * Shows the chosen label in a header and, while open, a list of options floating below it. The
 * caller owns both the value and the open state: taps and Escape only ask for a change through the
 * callbacks, and the display follows when new props arrive. Keyboard focus goes into the list when
 * it opens, and back to the header after a choice or Escape.
 */
import { useEffect, useId, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getLabel } from '../../store/labels';
import { type ThemePalette, Typography, useTheme } from '../theme';
import { Icon } from './Icon';
import { focusOn, onKeys } from './keys';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface SelectDropDownProps<Value> {
  /**
   * Each value is also the React key of its row, so values must not repeat.
   */
  options?: readonly { value: Value; label: string }[];
  value?: Value;
  onChange?: (value: Value) => void;
  /** Whether the list is open belongs to the caller. */
  isListOpen?: boolean;
  setIsListOpen: (isOpen: boolean) => void;
}

/** A choice whose list hangs out below it, over what follows. */
export function SelectDropDown<Value extends string | number>({
  options = [],
  value,
  onChange,
  isListOpen = false,
  setIsListOpen,
}: SelectDropDownProps<Value>) {
  const { theme, styles } = useTheme(makeStyles);
  // Compared strictly, so the text '1' does not find the number 1. Without a match the header
  // shows the prompt and no row is marked.
  const chosen = options.find((option) => option.value === value);
  const list = useId();
  const header = useRef<View>(null);
  // The row that gets the focus on opening: the chosen one, or the first if none is chosen. An
  // empty list has no such row.
  const entrance = useRef<View>(null);
  // Has to wait for an effect, because the rows are mounted only once the open list has been
  // rendered.
  useEffect(() => {
    if (isListOpen) focusOn(entrance);
  }, [isListOpen]);
  // The header stays mounted whether the list is open or not, so it can take the focus at once,
  // before the caller has rendered the list away.
  const close = () => {
    setIsListOpen(false);
    focusOn(header);
  };
  // Reports the value first and then closes. Picking the option that is already chosen reports it
  // again.
  const choose = (next: Value) => {
    onChange?.(next);
    close();
  };
  const text = chosen?.label ?? getLabel('SELECT_TEXT');
  return (
    <View
      style={[styles.whole, isListOpen && styles.raised]}
      {...(isListOpen && onKeys({ Escape: close }))}
    >
      <Touchable
        ref={header}
        accessibilityRole="combobox"
        accessibilityLabel={text}
        aria-expanded={isListOpen}
        {...(isListOpen && { 'aria-controls': list })}
        onPress={() => setIsListOpen(!isListOpen)}
        style={styles.header}
      >
        <Text style={styles.chosen}>{text}</Text>
        <Icon
          name={isListOpen ? 'chevron-up' : 'chevron-down'}
          size={10}
          color={theme.TextPrimary}
        />
      </Touchable>
      {isListOpen && (
        <ScrollView
          id={list}
          accessibilityRole="radiogroup"
          style={styles.list}
          nestedScrollEnabled
          keyboardShouldPersistTaps="handled"
        >
          {options.map((option) => {
            // Compares the objects themselves, which works because chosen was found in this same
            // array.
            const isChosen = option === chosen;
            return (
              <Touchable
                key={option.value}
                ref={option === (chosen ?? options[0]) ? entrance : undefined}
                accessibilityRole="radio"
                aria-checked={isChosen}
                onPress={() => choose(option.value)}
                style={styles.option}
              >
                <Text style={[styles.label, isChosen && styles.chosenLabel]}>{option.label}</Text>
                {isChosen && <Icon name="tick" size={14} color={theme.Primary} />}
              </Touchable>
            );
          })}
        </ScrollView>
      )}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) => {
  // The frame shared by the header and the floating list.
  const box = {
    borderRadius: 8,
    borderWidth: 0.6,
    borderColor: theme.BorderPrimary,
    backgroundColor: theme.BackgroundTertiary,
  };
  // Shared by the header and the options. The const assertion keeps 'row' and 'center' as literal
  // types; widened to string they would not fit the style types.
  const row = {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    gap: 8,
    paddingHorizontal: 12,
  } as const;
  // The list is positioned absolutely at the lower edge of the whole, so opening it does not push
  // down what follows, and raised lifts it above later siblings. Its height stops at 100: two rows
  // of 44 fit, a third is cut off and reached by scrolling.
  return StyleSheet.create({
    whole: { width: '100%', borderRadius: 8, backgroundColor: theme.BackgroundTertiary },
    raised: { zIndex: 1 },
    header: { ...row, ...box },
    chosen: { ...Typography.s, flexShrink: 1, fontWeight: '500', color: theme.TextPrimary },
    list: {
      ...box,
      position: 'absolute',
      top: '100%',
      width: '100%',
      maxHeight: 100,
      marginTop: 4,
    },
    option: row,
    label: { ...Typography.s, flexShrink: 1, color: theme.TextSecondary },
    chosenLabel: { ...Typography.bold, color: theme.Primary },
  });
};
