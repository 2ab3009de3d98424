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
  const drawn = isInner ? innerStyle(style) : fixFontStyle([{ color: theme.TextPrimary }, style]);
  return (
    <PlainText {...props} style={drawn}>
      {isInner ? children : <InsideText value={true}>{children}</InsideText>}
    </PlainText>
  );
}
