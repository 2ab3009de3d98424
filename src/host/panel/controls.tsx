/*
 * Supplies the building blocks that the panel's pages share, coloured for the light or dark scheme
 * in force. `Choice` is made of a `Line` holding one `Button` for each option, and `Field` is a
 * text input in the same look. None of them holds a value: what is chosen or typed comes in
 * through props and goes out through callbacks.
 */
import { type ReactNode, useSyncExternalStore } from 'react';
import { Pressable, StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { platform } from '../phone/platform.web';

/**
 * Both schemes need the same keys, as the controls read them without knowing which scheme is in
 * force.
 */
const COLORS = {
  light: {
    ground: '#ffffff',
    text: '#1c2733',
    quiet: '#5a6876',
    line: '#d5dce3',
    chosen: '#1463b8',
    onChosen: '#ffffff',
  },
  dark: {
    ground: '#1b232c',
    text: '#eef2f6',
    quiet: '#a3b0bd',
    line: '#3a4653',
    chosen: '#7db8f5',
    onChosen: '#10202f',
  },
};

/**
 * Subscribes the component to the colour scheme, so it redraws when that changes. Where the
 * platform names no scheme, light is used.
 */
export const useColors = () =>
  COLORS[useSyncExternalStore(platform.onColorScheme, platform.colorScheme) ?? 'light'];

/** A named line of the panel. */
export function Line({ name, children }: { name: string; children: ReactNode }) {
  const colors = useColors();
  return (
    <View style={styles.line} role="group" aria-label={name}>
      <Text style={[styles.name, { color: colors.quiet }]}>{name}</Text>
      <View style={styles.row}>{children}</View>
    </View>
  );
}

interface ButtonProps {
  text: string;
  /**
   * Left out for a button that only acts; `aria-pressed` is then absent and it is not announced as
   * a toggle.
   */
  chosen?: boolean;
  onPress: () => void;
}
export function Button({ text, chosen, onPress }: ButtonProps) {
  const colors = useColors();
  const look = chosen
    ? { backgroundColor: colors.chosen, borderColor: colors.chosen }
    : { borderColor: colors.line };
  return (
    <Pressable role="button" aria-pressed={chosen} onPress={onPress} style={[styles.button, look]}>
      <Text style={[styles.text, { color: chosen ? colors.onChosen : colors.text }]}>{text}</Text>
    </Pressable>
  );
}

interface ChoiceProps<Value> {
  name: string;
  /** The values by the words that stand for them. */
  options: Record<string, Value>;
  /**
   * Compared with `===`, so objects must be the very same reference. Undefined is a value too: an
   * option that holds it shows as chosen when nothing is set.
   */
  value: Value;
  /**
   * Also called when the option already chosen is pressed again.
   */
  onChoose: (value: Value) => void;
}
export function Choice<Value>({ name, options, value, onChoose }: ChoiceProps<Value>) {
  return (
    <Line name={name}>
      {Object.entries(options).map(([text, option]) => (
        <Button key={text} text={text} chosen={option === value} onPress={() => onChoose(option)} />
      ))}
    </Line>
  );
}

/**
 * Props are spread after the two defaults, so a caller can override those, but before `style`, so
 * the look stays the same everywhere.
 */
export function Field(props: TextInputProps) {
  const colors = useColors();
  return (
    <TextInput
      placeholderTextColor={colors.quiet}
      autoCorrect={false}
      {...props}
      style={[styles.field, styles.text, { color: colors.text, borderColor: colors.line }]}
    />
  );
}

const styles = StyleSheet.create({
  line: { gap: 6 },
  name: { fontSize: 13, lineHeight: 18 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: {
    minHeight: 44,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 10,
    paddingHorizontal: 14,
  },
  text: { fontSize: 15, lineHeight: 20 },
  field: {
    flexGrow: 1,
    flexBasis: 160,
    minWidth: 0,
    minHeight: 44,
    borderWidth: 1,
    borderRadius: 10,
    paddingHorizontal: 12,
    paddingVertical: 11,
  },
});
