/*
 * Strips the shared button of its background and border by making both transparent, and passes
 * title, press handler and the rest through.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Typography, useTheme } from '../theme';
import { Button } from './Button';

interface TextButtonProps {
  title: string;
  onPress?: () => void;
  disabled?: boolean;
  titleColor?: string;
  titleStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  customId?: string;
}

/** A button that is only its text. */
export function TextButton({ titleColor, titleStyle, containerStyle, ...button }: TextButtonProps) {
  const { theme } = useTheme();
  // Being disabled wins over a given title colour. A colour in titleStyle still beats both, as
  // that style comes last.
  const color = button.disabled ? theme.InputPlaceholder : (titleColor ?? theme.TextSecondary);
  return (
    <Button
      {...button}
      titleStyle={[Typography.m, { color }, titleStyle]}
      style={[
        { backgroundColor: theme.Transparent, borderColor: theme.Transparent },
        containerStyle,
      ]}
    />
  );
}
