/*
 * Shows the chosen option's text in a field that is pressed rather than typed in, and opens a menu
 * anchored to that field. A choice made in the menu comes back through `choose`, which updates the
 * shown text and then tells the caller.
 */
import { useRef, useState } from 'react';
import { type StyleProp, useWindowDimensions, type View, type ViewStyle } from 'react-native';
import { type MenuOption, showModalDropdown } from '../menu';
import { useTheme } from '../theme';
import { FloatingLabelText, type FloatingLabelTextProps } from './FloatingLabelText';
import { Icon } from './Icon';
import { Touchable } from './Touchable';

export interface FloatingLabelSelectProps<Option extends MenuOption>
  extends Omit<FloatingLabelTextProps, 'onChange' | 'value'> {
  options: readonly Option[];
  /** The text at the start; it then follows the user's choice. */
  label?: string;
  onChange?: (option: Option) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The outlined field that opens a menu of choices below itself. */
export function FloatingLabelSelect<Option extends MenuOption>({
  options,
  label = '',
  onChange,
  containerStyle,
  ...field
}: FloatingLabelSelectProps<Option>) {
  const { theme } = useTheme();
  const { width } = useWindowDimensions();
  const box = useRef<View>(null);
  const [text, setText] = useState(label);
  // The text changes even without an `onChange`, so the caller need not hand the choice back.
  const choose = (option: Option) => {
    setText(option.text);
    onChange?.(option);
  };
  // Each copy gets an `onPress` that replaces the option's own, while `choose`, and so `onChange`,
  // receives the original object. The menu is 32 narrower than the window: 328 in a window of 360.
  const open = () =>
    showModalDropdown(
      options.map((option) => ({ ...option, onPress: () => choose(option) })),
      box,
      null,
      null,
      { bgColor: theme.BackgroundQuaternary, style: { width: width - 32 } },
    );
  return (
    <Touchable
      ref={box}
      accessibilityRole="combobox"
      accessibilityLabel={field.title}
      accessibilityValue={{ text }}
      activeOpacity={0.7}
      onPress={open}
      style={[{ flex: 1, height: 44 }, containerStyle]}
    >
      <FloatingLabelText
        {...field}
        disabled
        value={text}
        trailingIcon={() => <Icon name="chevron-down" size={8} color={theme.DisabledTertiary} />}
      />
    </Touchable>
  );
}
