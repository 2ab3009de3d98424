import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextInput } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

interface FieldProps {
  value: string;
  placeholder: string;
  onChangeText: (text: string) => void;
  /** Stands in the same frame, on the right. */
  children?: ReactNode;
}

/** Browsers let a field grow with its text only when they are told to; phones always do. */
const GROWS = { fieldSizing: 'content' } as object;

/** Where a message is written; it grows with its lines. */
export function Field({ placeholder, children, ...input }: FieldProps) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.frame}>
      <TextInput
        {...input}
        multiline
        placeholder={placeholder}
        placeholderTextColor={theme.TextSecondary}
        accessibilityLabel={placeholder}
        style={[styles.input, GROWS]}
      />
      {children}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    frame: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 20,
      minHeight: 48,
      paddingHorizontal: 16,
      borderWidth: 1,
      borderRadius: 24,
      borderColor: theme.TextSecondary,
      backgroundColor: theme.CardPrimary,
    },
    input: {
      ...Typography.l,
      flex: 1,
      minWidth: 0,
      maxHeight: 120,
      paddingVertical: 13,
      color: theme.TextPrimary,
    },
  });
