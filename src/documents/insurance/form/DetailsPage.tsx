/*
 * Gives the form and its review the same frame: a header with a way back, a picture, a title and a
 * line of text, with the caller's fields below. All but the header scrolls, so long content and an
 * open keyboard leave the way back in reach.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getLabel } from '../../../store';
import { ModalHeader, Text } from '../../../ui/kit';
import { useGoBack } from '../../../ui/navigation';
import { Insured } from '../../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

/** A page about those for whom the insurance is. */
export function DetailsPage({ text, children }: { text: string; children: ReactNode }) {
  const { styles } = useTheme(makeStyles);
  // The inset is added to the usual gap, so that the last button stays clear of the system's bar:
  // an inset of 34 gives a padding of 58.
  const { bottom } = useSafeAreaInsets();
  const goBack = useGoBack();
  // With taps "handled", a press on a button works at once while the keyboard is open; otherwise
  // the first tap would only close the keyboard.
  return (
    <View style={styles.page}>
      <ModalHeader onBackPress={goBack} headerStyle={styles.bar} />
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
      >
        <Insured width={230} height={200} style={styles.picture} />
        <View style={styles.head}>
          <Text accessibilityRole="header" style={styles.title}>
            {getLabel('INSURANCE_DETAILS')}
          </Text>
          <Text style={styles.text}>{text}</Text>
        </View>
        {children}
      </ScrollView>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1 },
    bar: { backgroundColor: theme.Transparent },
    content: { gap: 24, paddingHorizontal: 16 },
    picture: { alignSelf: 'center' },
    head: { alignItems: 'center', gap: 4 },
    title: { ...Typography.xl, ...Typography.bold, fontFamily: 'Exo2', textAlign: 'center' },
    text: { ...Typography.m, textAlign: 'center', color: theme.TextSecondary },
  });
