import { StyleSheet, useWindowDimensions } from 'react-native';
import { type ThemePalette, Typography } from '../../ui/theme';

/** What all pages of internet sharing look like. */
export const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flexGrow: 1, gap: 20, padding: 20 },
    title: { ...Typography.l, ...Typography.bold, textAlign: 'center' },
    text: { ...Typography.m, lineHeight: 20, textAlign: 'center', color: theme.TextSecondary },
    strong: { ...Typography.m, lineHeight: 20, textAlign: 'center' },
    heading: { ...Typography.m, ...Typography.bold },
    link: { ...Typography.m, ...Typography.bold, color: theme.Primary },
    linkArea: { minHeight: 44, justifyContent: 'center' },
    footer: { marginTop: 'auto', gap: 12 },
    tile: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 56,
      paddingHorizontal: 16,
      paddingVertical: 6,
      borderRadius: 12,
      overflow: 'hidden',
      backgroundColor: theme.CardSecondary,
    },
    tileText: { ...Typography.m, flex: 1 },
    section: { gap: 8 },
    row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
    half: { flex: 1 },
    slide: { alignItems: 'center', gap: 12, paddingHorizontal: 8 },
    // Slides are a little wider than what stands around them.
    wide: { marginHorizontal: -8 },
    sign: { justifyContent: 'center' },
    busy: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    // On a page without a card the tile itself is one.
    loneTile: { backgroundColor: theme.CardTertiary },
  });

/** Pictures leave room for what there is to read, on any screen. */
export function usePictureSize() {
  const { width, height } = useWindowDimensions();
  return { width: 0.8 * width, height: 0.3 * height, style: { alignSelf: 'center' } } as const;
}
