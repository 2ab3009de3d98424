/*
 * Lays out one page of the tour from what the server sent and what the phone has labels for. The
 * texts arrive as label keys and the picture as a file name for each theme, so title and picture
 * may both be absent and are then left out. The page holds no state; moving is left to the two
 * callbacks.
 */
import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { findLabel, getLabel } from '../../../store/labels';
import { Button, Text } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import type { TourPage } from '../records';

interface SlideProps {
  page: TourPage;
  /** Where the pictures are. */
  prefix: string;
  /** Absent on the first page. */
  onBack?: () => void;
  /**
   * Also called on the last page, where the parent ends the tour.
   */
  onNext: () => void;
}

/** One page of the tour: a picture, what it is about, and the ways on and back. */
export function Slide({ page, prefix, onBack, onNext }: SlideProps) {
  const { theme, styles, themeName } = useTheme(makeStyles);
  // The parent scrolls by multiples of the window's width, so a page of any other width would stop
  // out of place.
  const { width } = useWindowDimensions();
  // Keeps the content clear of the status bar or a notch.
  const { top } = useSafeAreaInsets();
  const title = findLabel(page.TITLE);
  // Undefined when the page has no pictures or none for the current theme; there is no fallback to
  // the picture of another theme.
  const picture = page.IMAGE?.[themeName];
  // The first page has an empty view where Back would be. With `space-between` a single child goes
  // to the start of the row, so without that view Next would jump to the left.
  return (
    <View style={[styles.page, { width, paddingTop: top }]}>
      <View style={styles.content}>
        {picture ? (
          <Image
            source={{ uri: `${prefix}/${picture}` }}
            resizeMode="contain"
            style={styles.picture}
          />
        ) : null}
        {title ? (
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
        ) : null}
        <Text style={styles.text}>{findLabel(page.DESCRIPTION)}</Text>
      </View>
      <View style={styles.buttons}>
        {onBack ? (
          <Button
            title={getLabel('BACK_TEXT')}
            titleStyle={{ color: theme.Primary }}
            style={[styles.button, { backgroundColor: theme.Transparent }]}
            onPress={onBack}
          />
        ) : (
          <View />
        )}
        <Button title={getLabel('NEXT_LABEL')} style={styles.button} onPress={onNext} />
      </View>
    </View>
  );
}

/**
 * The aspect ratio gives the picture its height before it has loaded, so the texts below do not
 * shift. In `text`, the minimum height equals one line and holds the place of a description that
 * is empty.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { height: '100%', backgroundColor: theme.Background },
    content: { flex: 1, justifyContent: 'center' },
    picture: { width: '100%', aspectRatio: 16 / 9 },
    title: {
      ...Typography.xl,
      ...Typography.bold,
      marginTop: 32,
      marginHorizontal: 24,
      textAlign: 'center',
    },
    text: {
      ...Typography.m,
      lineHeight: 20,
      minHeight: 20,
      marginTop: 12,
      marginHorizontal: 32,
      textAlign: 'center',
      color: theme.TextSecondary,
    },
    buttons: { flexDirection: 'row', justifyContent: 'space-between', padding: 16 },
    button: { minWidth: 96, paddingHorizontal: 16 },
  });
