import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { FONT_FAMILY } from '../../store/constants/application';

type Weight = 'bold' | 'semiBold' | 'regular';

function weightOf(weight: TextStyle['fontWeight']): Weight {
  const number = Number(weight ?? 400);
  if (Number.isNaN(number)) {
    if (weight === 'bold') return 'bold';
    return weight === 'medium' ? 'semiBold' : 'regular';
  }
  if (number > 500) return 'bold';
  return number > 400 ? 'semiBold' : 'regular';
}

function faceOf(family: string, weight: Weight, italic: boolean): string {
  if (!italic) return `${family}-${weight}`;
  return weight === 'regular' ? `${family}-italic` : `${family}-${weight}Italic`;
}

/**
 * A text style whose family names the face to draw with. The fonts come as one file for each face,
 * so weight and slant have to be part of the name; `keepWeight` leaves the weight in the style, too.
 */
export function fixFontStyle(style?: StyleProp<TextStyle>, keepWeight = false): TextStyle {
  const { fontWeight, fontStyle, fontFamily, fontSize, ...rest } = StyleSheet.flatten(style) ?? {};
  const weight = weightOf(fontWeight);
  return {
    ...rest,
    fontSize: fontSize || 14,
    fontFamily: faceOf(fontFamily ?? FONT_FAMILY, weight, /^italic$/i.test(fontStyle ?? '')),
    ...(keepWeight && { fontWeight: weight as TextStyle['fontWeight'] }),
  };
}
