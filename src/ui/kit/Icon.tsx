import { memo, type ReactNode } from 'react';
import { type StyleProp, Text, type TextProps, type TextStyle } from 'react-native';
import { fontelloGlyphMap } from '../../base/glyphs';
import { touchAreaAround } from '../theme';
import { Touchable, type TouchableProps } from './Touchable';

/** Always last, so that no caller's style can draw a glyph in a font that lacks it. */
const GLYPH_FONT: TextStyle = { fontFamily: 'fontello', fontWeight: 'normal', fontStyle: 'normal' };

export interface IconProps extends Omit<TextProps, 'onPress' | 'style'> {
  name?: string;
  size?: number;
  color?: string;
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
  /** Makes the glyph a button; it then needs an `accessibilityLabel`. */
  onPress?: TouchableProps['onPress'];
  activeOpacity?: number;
  hitSlop?: TouchableProps['hitSlop'];
}

const glyphOf = (name: string): string =>
  (fontelloGlyphMap as Readonly<Record<string, string>>)[name.toLowerCase()] ?? '?';

/** A glyph of the icon font; screens draw many of them, most of which never change. */
export const Icon = memo(function Icon({
  name,
  size = 60,
  color = 'black',
  style,
  children,
  onPress,
  activeOpacity,
  hitSlop,
  accessibilityLabel,
  ...props
}: IconProps) {
  const glyph = (
    <Text
      {...props}
      allowFontScaling={false}
      // The glyph itself means nothing to a screen reader: its label speaks for it.
      aria-hidden={!accessibilityLabel || undefined}
      accessibilityLabel={onPress ? undefined : accessibilityLabel}
      style={[
        { color, fontSize: size, textAlign: 'center', textAlignVertical: 'center' },
        style,
        GLYPH_FONT,
      ]}
    >
      {name ? glyphOf(name) : null}
      {children}
    </Text>
  );
  if (!onPress) return glyph;
  return (
    <Touchable
      onPress={onPress}
      activeOpacity={activeOpacity}
      hitSlop={hitSlop}
      accessibilityLabel={accessibilityLabel}
      style={touchAreaAround(size)}
    >
      {glyph}
    </Touchable>
  );
});
