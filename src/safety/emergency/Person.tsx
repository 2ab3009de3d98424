/*
 * Lays out one person as a row: a circle with the initial, the name above a note, and at the end
 * whatever the caller passes as children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../ui/kit';
import { good, Palette, Typography, useTheme } from '../../ui/theme';

interface PersonProps {
  name: string;
  note: string;
  children?: ReactNode;
}

/** Somebody who needs help, or who comes to help. */
export function Person({ name, note, children }: PersonProps) {
  // `good` takes the whole context, so the note's colour is set while rendering and not in the
  // fixed styles below.
  const context = useTheme();
  // The circle is hidden from screen readers, as it just repeats the name; an empty name leaves it
  // blank.
  return (
    <View style={styles.row}>
      <View aria-hidden style={styles.circle}>
        <Text style={styles.initial}>{name.charAt(0).toUpperCase()}</Text>
      </View>
      <View style={styles.words}>
        <Text style={styles.name}>{name}</Text>
        <Text style={[styles.note, { color: good(context) }]}>{note}</Text>
      </View>
      {children}
    </View>
  );
}

/**
 * `words` takes the width that is left, which pushes the children to the far edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  circle: {
    width: 45,
    height: 45,
    borderRadius: 23,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Palette.PureWhite,
  },
  initial: { ...Typography.xl, color: Palette.Black90 },
  words: { flex: 1, gap: 2 },
  name: { ...Typography.l, ...Typography.bold },
  note: Typography.s,
});
