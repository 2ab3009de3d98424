/*
 * Lists the sections on one scrolling page, each under its title, with a button on top that
 * switches the theme. The titles are the keys of `SECTIONS`, whose order is the order on the page.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button, Text } from '../kit';
import { Conventions, type ThemePalette, Typography, useTheme } from '../theme';
import { SECTIONS } from './sections';

/** Shows every component of the kit in its states, for people who work on it. */
export function Gallery() {
  const { isDarkTheme, styles, switchTheme } = useTheme(makeStyles);
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Button
        title={isDarkTheme ? 'Light theme' : 'Dark theme'}
        onPress={() => switchTheme(isDarkTheme ? 'light' : 'dark')}
      />
      {Object.entries(SECTIONS).map(([title, Section]) => (
        <View key={title} style={styles.section}>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          <Section />
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * Stands below its use, which works because `Gallery` reads it only when it renders, after the
 * module has been evaluated.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: theme.Background },
    content: { padding: Conventions.containerPadding, gap: 24 },
    section: { gap: 16 },
    title: { ...Typography.xl, ...Typography.bold },
  });
