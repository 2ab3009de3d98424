import { useRef, useState } from 'react';
import { useWindowDimensions, type View } from 'react-native';
import { type ChoiceFieldProps, OutlinedChoice } from '../kit/OutlinedChoice';
import { type MenuOption, showModalDropdown } from '../menu';
import { useTheme } from '../theme';

interface FloatingLabelSelectProps<Option extends MenuOption> extends ChoiceFieldProps {
  options: readonly Option[];
  /** The text at the start; it then follows the user's choice. */
  label?: string;
  onChange?: (option: Option) => void;
}

/** The outlined field that opens a menu of choices below itself. */
export function FloatingLabelSelect<Option extends MenuOption>({
  options,
  label = '',
  onChange,
  ...field
}: FloatingLabelSelectProps<Option>) {
  const { theme } = useTheme();
  const { width } = useWindowDimensions();
  const box = useRef<View>(null);
  const [text, setText] = useState(label);
  const choose = (option: Option) => {
    setText(option.text);
    onChange?.(option);
  };
  const open = () =>
    showModalDropdown(
      options.map((option) => ({ ...option, onPress: () => choose(option) })),
      box,
      null,
      null,
      { bgColor: theme.BackgroundQuaternary, style: { width: width - 32 } },
    );
  return (
    <OutlinedChoice
      {...field}
      ref={box}
      text={text}
      icon="chevron-down"
      iconSize={8}
      onPress={open}
    />
  );
}
