import type { Ref } from 'react';
import type { StyleProp, View, ViewStyle } from 'react-native';
import type { GlyphName } from '../../store/constants';
import { useTheme } from '../theme';
import { FloatingLabelText, type FloatingLabelTextProps } from './FloatingLabelText';
import { Icon } from './Icon';
import { Touchable } from './Touchable';

/** What the caller of a field that is chosen, not typed, may say about its look. */
export type ChoiceFieldProps = Omit<FloatingLabelTextProps, 'value' | 'onChange' | 'ref'>;

interface OutlinedChoiceProps extends ChoiceFieldProps {
  /** What is chosen now. */
  text: string;
  icon: GlyphName;
  iconSize: number;
  /** Opens what there is to choose from. */
  onPress: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
}

/** An outlined field that is not typed in: a press on it opens a choice. */
export function OutlinedChoice({
  text,
  icon,
  iconSize,
  onPress,
  containerStyle,
  ref,
  ...field
}: OutlinedChoiceProps) {
  const { theme } = useTheme();
  return (
    <Touchable
      ref={ref}
      accessibilityRole="combobox"
      aria-expanded={false}
      accessibilityLabel={field.title}
      accessibilityValue={{ text }}
      activeOpacity={0.7}
      onPress={onPress}
      style={[{ flex: 1, height: 44 }, containerStyle]}
    >
      <FloatingLabelText
        {...field}
        disabled
        value={text}
        trailingIcon={() => <Icon name={icon} size={iconSize} color={theme.DisabledTertiary} />}
      />
    </Touchable>
  );
}
