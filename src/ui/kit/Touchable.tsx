import type { ReactNode, Ref } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';
import { HitSlop } from './HitSlop';
import { touchableKeys } from './keys';
import { HAS_RIPPLE } from './ripple';

type Ripple = NonNullable<PressableProps['android_ripple']>;

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** Where the platform has ripples, one is drawn instead of fading the content. */
  ripple?: Ripple;
  /** How much of the content stays visible while it is pressed. */
  activeOpacity?: number;
}

export const touchableBackground = (
  color = '#0094de',
  borderless = false,
  radius?: number,
): Ripple => ({ color, borderless, radius, foreground: true });

/** Whatever reacts to a finger, a mouse or the keyboard; a button unless its role says otherwise. */
export function Touchable({
  style,
  ripple,
  activeOpacity = 0.4,
  children,
  ...props
}: TouchableProps) {
  const fades = !(ripple && HAS_RIPPLE);
  return (
    <Pressable
      accessibilityRole="button"
      {...touchableKeys}
      {...props}
      android_ripple={ripple}
      style={({ pressed }) => [style, pressed && fades && { opacity: activeOpacity }]}
    >
      {!props.disabled && <HitSlop by={props.hitSlop} />}
      {children}
    </Pressable>
  );
}
