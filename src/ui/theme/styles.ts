import { StyleSheet } from 'react-native';
import type { ThemePalette } from './themes';

/** Text sizes, from the smallest note to the largest figure, and what may be added to them. */
export const Typography = StyleSheet.create({
  xxs: { fontSize: 8, lineHeight: 12 },
  xs: { fontSize: 10, lineHeight: 14 },
  s: { fontSize: 12, lineHeight: 16 },
  m: { fontSize: 14, lineHeight: 18 },
  l: { fontSize: 16, lineHeight: 20 },
  xl: { fontSize: 20, lineHeight: 24 },
  xxl: { fontSize: 30, lineHeight: 44 },
  xxxl: { fontSize: 36, lineHeight: 48 },
  bold: { fontWeight: 'bold' },
  medium: { fontWeight: '500' },
  underline: { textDecorationLine: 'underline' },
});

export const Flex = StyleSheet.create({
  flexRow: { flexDirection: 'row' },
  centerAlign: { alignItems: 'center' },
  centerJustify: { justifyContent: 'center' },
  spaceBetweenJustify: { justifyContent: 'space-between' },
  selfCenter: { alignSelf: 'center' },
  selfStart: { alignSelf: 'flex-start' },
});

export const Spacing = StyleSheet.create({
  textLeft: { textAlign: 'left' },
  textCenter: { textAlign: 'center' },
});

/** Measures that screens share, in points. */
export const Conventions = {
  containerPadding: 16,
  borderRadius: 4,
  placeholderPaddingLeft: 16,
  buttonPadding: 12,
} as const;

/** A card on the page's ground. */
export const card = (theme: ThemePalette) => ({
  gap: 12,
  padding: 16,
  borderRadius: 12,
  backgroundColor: theme.CardTertiary,
});

/** A card whose content stands side by side, as in lists that lead on to other pages. */
export const cardRow = (theme: ThemePalette) =>
  ({ ...card(theme), flexDirection: 'row', alignItems: 'center', gap: 16 }) as const;

/** The least width and height of what a finger has to hit. */
const TOUCH_AREA = 44;

/** Lets something small be hit as easily as anything else, without moving what stands around it. */
export function touchAreaAround(size: number): { padding: number; margin: number } {
  const more = Math.max(0, (TOUCH_AREA - size) / 2);
  return { padding: more, margin: -more };
}
