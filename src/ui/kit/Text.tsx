import { createContext, useContext } from 'react';
import {
  Text as PlainText,
  type StyleProp,
  StyleSheet,
  type TextProps,
  type TextStyle,
} from 'react-native';
import { useTheme } from '../theme';
import { fixFontStyle } from '../theme/fontStyle';

const InsideText = createContext(false);

/**
 * Browsers cut a single line off below, too, where Indian scripts have signs that reach out of it. Here
 * it is cut off at its sides alone. Phones know no such style and leave it out.
 */
const SINGLE_LINE = { minWidth: 0, overflowX: 'clip', overflowY: 'visible' } as TextStyle;

/** A text within a text takes over what it does not say itself. */
function innerStyle(style: StyleProp<TextStyle>): TextStyle {
  const own = StyleSheet.flatten(style) ?? {};
  const hasFace = own.fontWeight || own.fontStyle || own.fontFamily;
  return hasFace ? { ...fixFontStyle(own), fontSize: own.fontSize } : own;
}

/** Text in the application's font; without a colour of its own it is drawn as main text. */
export function Text({ style, children, ...props }: TextProps) {
  const { theme } = useTheme();
  const isInner = useContext(InsideText);
  const isSingle = props.numberOfLines === 1;
  const drawn = isInner
    ? innerStyle(style)
    : fixFontStyle([{ color: theme.TextPrimary }, isSingle && SINGLE_LINE, style]);
  return (
    <PlainText {...props} style={drawn}>
      {isInner ? children : <InsideText value={true}>{children}</InsideText>}
    </PlainText>
  );
}
