import { useEffect, useRef, useState } from 'react';
import {
  type TextInput as PlainTextInput,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store/labels';
import { type ThemePalette, Typography, useTheme } from '../theme';
import { Text } from './Text';
import { TextInput } from './TextInput';
import { Touchable } from './Touchable';

const BOXES = 6;
const POSITIONS = Array.from({ length: BOXES }, (_, i) => i);

/**
 * The digits after the text of one box has changed: a whole code replaces all, other text is written
 * from that box on, and an emptied box takes the last digit away.
 */
export function enterDigits(digits: string, box: number, text: string): string {
  const held = digits.charAt(box).length;
  if (text.length === held + BOXES) return text.slice(held);
  if (!text) return digits.slice(0, -1);
  return (digits.slice(0, box) + text + digits.slice(box + text.length)).slice(0, BOXES);
}

interface OdometerFieldsProps {
  code?: string;
  onCodeFilled?: (code: string) => void;
  /** Called when the row is tapped. */
  showOdometerDialog?: () => void;
  disableInput?: boolean;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
}

/** Six boxes, one for each digit of an odometer reading. */
export function OdometerFields({
  code = '',
  onCodeFilled,
  showOdometerDialog,
  disableInput = false,
  style,
  inputStyle,
}: OdometerFieldsProps) {
  const { theme, styles } = useTheme(makeStyles);
  const boxes = useRef<(PlainTextInput | null)[]>([]);
  const [digits, setDigits] = useState(code.slice(0, BOXES));
  const [focused, setFocused] = useState<number>();
  const givenCode = useRef(code);
  const latest = useRef(digits);
  latest.current = digits;
  useEffect(() => {
    if (givenCode.current === code) return;
    givenCode.current = code;
    // A caller that only keeps what is typed leaves the cursor alone.
    if (latest.current === code) return;
    setDigits(code.slice(0, BOXES));
    boxes.current[0]?.focus();
  }, [code]);

  const enter = (box: number, entered: string) => {
    const text = entered.replace(/\D/g, '');
    // A keyboard with letters writes nothing, which is not the same as emptying a box.
    if (entered && !text) return;
    const next = enterDigits(digits, box, text);
    setDigits(next);
    onCodeFilled?.(next);
    if (next.length === BOXES) boxes.current[BOXES - 1]?.blur();
    else if (text) boxes.current[Math.min(box + text.length, BOXES - 1)]?.focus();
  };
  const press = () => {
    CL.logCustom(CL.analyticsEvents.button_click.onOdometerFieldSelect_OdometerFields_Dashboard);
    boxes.current[Math.min(digits.length, BOXES - 1)]?.focus();
    showOdometerDialog?.();
  };
  if (disableInput) {
    return (
      <Touchable
        accessibilityLabel={`${getLabel('ODOMETER')}: ${digits}`}
        onPress={press}
        style={[styles.row, style]}
      >
        {POSITIONS.map((box) => (
          <View key={box} style={[styles.box, styles.still, inputStyle]}>
            <Text allowFontScaling={false} style={styles.digit}>
              {digits.charAt(box)}
            </Text>
          </View>
        ))}
      </Touchable>
    );
  }
  return (
    <Touchable
      // The keyboard goes to the boxes themselves.
      role="group"
      tabIndex={-1}
      accessibilityLabel={getLabel('ODOMETER')}
      accessibilityValue={{ text: digits }}
      onPress={press}
      style={[styles.row, style]}
    >
      {POSITIONS.map((box) => (
        // The boxes are reached through the row's own tap alone.
        <View key={box} style={{ pointerEvents: 'none' }}>
          <TextInput
            ref={(input) => {
              boxes.current[box] = input;
            }}
            aria-label={`${box + 1}`}
            allowFontScaling={false}
            keyboardType="number-pad"
            value={digits.charAt(box)}
            onChangeText={(text) => enter(box, text)}
            onKeyPress={({ nativeEvent }) => {
              if (nativeEvent.key !== 'Backspace' || digits.charAt(box) || !box) return;
              enter(box - 1, '');
              boxes.current[box - 1]?.focus();
            }}
            onFocus={() => setFocused(box)}
            onBlur={() => setFocused(undefined)}
            style={[styles.box, box === focused && { borderColor: theme.Primary }, inputStyle]}
          />
        </View>
      ))}
    </Touchable>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
    box: {
      ...Typography.xl,
      width: 44,
      height: 48,
      textAlign: 'center',
      borderWidth: 1,
      borderRadius: 5,
      borderColor: theme.TextSecondary,
      color: theme.TextPrimary,
    },
    still: { alignItems: 'center', justifyContent: 'center' },
    digit: { ...Typography.xl, color: theme.TextPrimary },
  });
