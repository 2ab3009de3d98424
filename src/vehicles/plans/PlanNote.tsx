import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '../../ui/kit';
import { good, useTheme } from '../../ui/theme';
import type { PlanBadge } from './badges';

/** How long a vehicle's data plan still runs; nothing for a vehicle without one. */
export function PlanNote({ badge, style }: { badge?: PlanBadge; style: StyleProp<TextStyle> }) {
  const context = useTheme();
  if (!badge) return null;
  const color = badge.color ? context.theme[badge.color] : good(context);
  return <Text style={[style, { color }]}>{badge.text}</Text>;
}
