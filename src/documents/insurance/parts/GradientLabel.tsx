import type { TextProps } from 'react-native';
import { GradientText } from '../../../ui/kit';
import { useTheme } from '../../../ui/theme';

/** A text in the colours of what is special. */
export function GradientLabel(props: TextProps) {
  const { theme } = useTheme();
  return <GradientText colors={[theme.VelmarLabel1, theme.VelmarLabel2]} {...props} />;
}
