/*
 * Holds a name and a number while they are typed and reports each edit to its owner. The state
 * lives here so that the inputs redraw at once, while the owner gets a copy through onChange for
 * saving. Nothing is checked here: the message comes from outside.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { MobileInput, PrimaryTextInput, Text } from '../../ui/kit';
import { Typography, useTheme } from '../../ui/theme';
import type { Entry } from '../../users';

interface ContactFormProps {
  /** What the form begins with. */
  entry: Entry;
  /** What is wrong with it. */
  message: string;
  /**
   * Gets the whole entry, not just the field that was edited.
   */
  onChange: (entry: Entry) => void;
}

/** Who is to be called, and at which number. */
export function ContactForm({ entry: start, message, onChange }: ContactFormProps) {
  const { theme } = useTheme();
  // The prop is read on the first render only; a later one doesn't overwrite what was typed.
  const [entry, setEntry] = useState(start);
  const change = (changes: Partial<Entry>) => {
    // Built once for both uses, as the state variable keeps its old value until the next render.
    const next = { ...entry, ...changes };
    setEntry(next);
    onChange(next);
  };
  return (
    <View style={styles.form}>
      <PrimaryTextInput
        noLabel
        labelName={getLabel('NAME_PLACEHOLDER')}
        placeholder={getLabel('NAME_PLACEHOLDER')}
        value={entry.nm}
        onChangeText={(nm) => change({ nm })}
      />
      <MobileInput
        noLabel
        placeholder={getLabel('MBL_NO_PLACEHOLDER')}
        value={entry.num}
        onChange={(num) => change({ num })}
      />
      <Text accessibilityLiveRegion="polite" style={[styles.message, { color: theme.Error }]}>
        {message}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 12 },
  message: { ...Typography.s, minHeight: 32, textAlign: 'center' },
});
