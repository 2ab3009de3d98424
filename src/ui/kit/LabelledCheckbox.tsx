/*
 * Offers two tick-boxes, one with texts around it and one with any element before it, both drawn
 * by the same row. The row holds no state: it shows the `ticked` it is given and passes presses
 * up. The exported components keep the state, and the labelled one can show its `checked` prop
 * instead.
 */
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { type ThemePalette, Typography, useTheme } from '../theme';
import { Icon } from './Icon';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface TickRowProps {
  ticked: boolean;
  onPress: () => void;
  before?: ReactNode;
  after?: ReactNode;
  color?: string;
  size?: number;
  boxStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

/** A tick-box with something before and after it; the whole row can be pressed. */
function TickRow({ ticked, onPress, before, after, color, size = 16, ...row }: TickRowProps) {
  // A caller's `containerStyle` takes the place of `styles.row` instead of being merged with it,
  // so it has to set `flexDirection: 'row'` itself to keep the texts beside the box. The minimum
  // height of 44 stays unless that style overrides it.
  const { theme, styles } = useTheme(makeStyles);
  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityLabel={row.accessibilityLabel}
      aria-checked={ticked}
      activeOpacity={0.8}
      onPress={onPress}
      style={[styles.area, row.containerStyle ?? styles.row]}
    >
      {before}
      <Icon
        name={ticked ? 'tickbox' : 'untick'}
        size={size}
        color={color ?? theme.Primary}
        style={row.boxStyle}
      />
      {after}
    </Touchable>
  );
}

/** A long text leaves room for the box. */
const SHRINKING = { flexShrink: 1 } as const;

interface LabelledCheckboxProps {
  checked?: boolean;
  /** Shows `checked` as it is; otherwise the box keeps its own state, which starts from it. */
  considerCheckedProp?: boolean;
  onChange?: (checked: boolean) => void;
  /** The texts before and after the box. */
  textA?: string;
  textB?: string;
  /**
   * Replaces the default text style whole, including its colour and its side margins of 8;
   * `styleB` does the same.
   */
  styleA?: StyleProp<TextStyle>;
  styleB?: StyleProp<TextStyle>;
  checkBoxColor?: string;
  size?: number;
  boxStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

export function LabelledCheckbox({
  checked = false,
  considerCheckedProp = false,
  onChange,
  textA,
  textB,
  styleA,
  styleB,
  checkBoxColor,
  ...row
}: LabelledCheckboxProps) {
  const { styles } = useTheme(makeStyles);
  // Takes `checked` from the first render; later changes of the prop do not reach this state.
  const [own, setOwn] = useState(checked);
  const press = () => {
    onChange?.(!own);
    if (!considerCheckedProp) setOwn(!own);
  };
  // An empty text gives null rather than an empty Text, whose margins would otherwise shift the
  // box.
  return (
    <TickRow
      {...row}
      ticked={considerCheckedProp ? checked : own}
      onPress={press}
      color={checkBoxColor}
      before={textA ? <Text style={[SHRINKING, styleA ?? styles.text]}>{textA}</Text> : null}
      after={textB ? <Text style={[SHRINKING, styleB ?? styles.text]}>{textB}</Text> : null}
    />
  );
}

interface CustomCheckboxProps {
  /** The state at the start; the box then keeps its own. */
  checked?: boolean;
  onChange?: (checked: boolean) => void;
  containerStyle?: StyleProp<ViewStyle>;
  checkBoxColor?: string;
  size?: number;
  /** Stands before the box. */
  childA?: ReactNode;
  accessibilityLabel?: string;
}

export function CustomCheckbox({
  checked = false,
  onChange,
  childA,
  checkBoxColor,
  ...row
}: CustomCheckboxProps) {
  const [ticked, setTicked] = useState(checked);
  // Both calls use the `ticked` of this render, so the state and the report agree: a press on an
  // unticked box stores true and reports true.
  const press = () => {
    setTicked(!ticked);
    onChange?.(!ticked);
  };
  return <TickRow {...row} ticked={ticked} onPress={press} color={checkBoxColor} before={childA} />;
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    area: { minHeight: 44 },
    row: { flexDirection: 'row', alignItems: 'center' },
    text: { ...Typography.s, color: theme.TextPrimary, marginHorizontal: 8 },
  });
