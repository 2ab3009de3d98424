import type { StyleProp, TextProps, TextStyle } from 'react-native';
import { getLabelArray, type LabelKey } from '../../store/labels';
import { Flex } from '../theme';
import { Text } from './Text';

export interface DynamicLabelProps {
  name: LabelKey;
  /** The values that stand between the label's pieces. */
  dynamicArr: readonly (string | number)[];
  staticContentProps?: TextProps;
  dynamicContentProps?: TextProps;
  /** A style for each value, instead of the common one. */
  dynamicStyleArr?: readonly StyleProp<TextStyle>[];
  /** Puts the blanks around the values into the texts between them. */
  trim?: boolean;
  style?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** One paragraph from a label and values, which can have a look and a tap action of their own. */
export function DynamicLabel({
  name,
  dynamicArr,
  staticContentProps,
  dynamicContentProps = {},
  dynamicStyleArr,
  trim = false,
  style = [Flex.flexRow, { flexWrap: 'wrap' }],
  textStyle,
}: DynamicLabelProps) {
  const pieces = getLabelArray(name, ...(dynamicArr as []));
  const first = pieces.findIndex((piece) => piece.trim() !== '');
  const runs = pieces.map((piece, i) => {
    const text = trim || i === first ? piece.trim() : piece;
    if (i % 2) {
      // After the last text there is none, and others may be missing: nothing to press.
      if (!piece) return null;
      const runStyle = dynamicStyleArr ? dynamicStyleArr[(i - 1) / 2] : dynamicContentProps.style;
      return (
        // biome-ignore lint/suspicious/noArrayIndexKey: the pieces never change places
        <Text key={i} {...dynamicContentProps} style={runStyle}>
          {text}
        </Text>
      );
    }
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: the pieces never change places
      <Text key={i} {...staticContentProps}>
        {trim ? `${i ? ' ' : ''}${text} ` : text}
      </Text>
    );
  });
  return (
    <Text style={style}>
      <Text style={textStyle}>{runs}</Text>
    </Text>
  );
}
