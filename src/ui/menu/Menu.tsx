import { useState } from 'react';
import {
  type LayoutChangeEvent,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MC } from '../../base/services';
import { Text } from '../kit/Text';
import { Touchable, touchableBackground } from '../kit/Touchable';
import { type ThemePalette, Typography, useTheme } from '../theme';

export const MENU_KEY = 'MODAL_DROPDOWN';

export interface MenuOption {
  text: string;
  color?: string;
  disabled?: boolean;
  /** Runs after the menu has closed. */
  onPress?: () => void;
}

/** Distances from the edges of the screen. */
export interface MenuPosition {
  top?: number;
  bottom?: number;
  left?: number;
  right?: number;
}

export interface MenuLook {
  bgColor?: string;
  rippleColor?: string;
  textColor?: string;
  style?: StyleProp<ViewStyle>;
}

interface MenuProps extends MenuPosition, MenuLook {
  options: readonly MenuOption[];
}

const close = () => MC.close(MENU_KEY);

/** The menu goes first, so that the choice can open something in its place. */
export function chooseFromMenu({ onPress }: MenuOption): void {
  close();
  onPress?.();
}

/** What stays free between a menu and the edges of the window. */
const EDGE = 8;

/** Moves a menu back where it would hang out of the window, or lie below the phone's gesture bar. */
function useRoom() {
  const { top, bottom } = useSafeAreaInsets();
  const { width, height: windowHeight } = useWindowDimensions();
  const height = windowHeight - bottom;
  const [shift, setShift] = useState({ x: 0, y: 0 });
  const keepInside = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setShift({
      x: Math.min(0, width - EDGE - layout.x - layout.width),
      y: Math.min(0, height - EDGE - layout.y - layout.height),
    });
  const inside = { transform: [{ translateX: shift.x }, { translateY: shift.y }] };
  return { keepInside, inside, maxHeight: height - top - 2 * EDGE };
}

/** A small list of choices that lies over the screen. */
export function Menu({ options, bgColor, rippleColor, textColor, style, ...position }: MenuProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { keepInside, inside, maxHeight } = useRoom();
  return (
    <View style={styles.layer}>
      <Pressable aria-hidden tabIndex={-1} style={StyleSheet.absoluteFill} onPress={close} />
      <View
        accessibilityRole="menu"
        onLayout={keepInside}
        style={[
          styles.box,
          position,
          inside,
          { backgroundColor: bgColor ?? theme.HeaderBackground },
          style,
        ]}
      >
        <ScrollView style={{ maxHeight }}>
          {options.map((option, i) => (
            <Touchable
              // biome-ignore lint/suspicious/noArrayIndexKey: a choice is its place in the menu
              key={i}
              accessibilityRole="menuitem"
              disabled={option.disabled}
              onPress={() => chooseFromMenu(option)}
              ripple={
                option.disabled ? undefined : touchableBackground(rippleColor ?? theme.Quaternary)
              }
              style={[styles.option, option.disabled && !option.color && styles.disabled]}
            >
              <Text
                style={[styles.text, { color: option.color ?? textColor ?? theme.TextPrimary }]}
              >
                {option.text}
              </Text>
            </Touchable>
          ))}
        </ScrollView>
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    layer: { flex: 1 },
    box: {
      position: 'absolute',
      width: 140,
      justifyContent: 'center',
      overflow: 'hidden',
      borderRadius: 8,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: theme.BorderSenary,
      boxShadow: `0 4px 16px ${theme.ShadowOverlay}`,
    },
    option: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
    disabled: { opacity: 0.4 },
    text: Typography.m,
  });
