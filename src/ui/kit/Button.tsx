import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { CL } from '../../base/services';
import { Conventions, type ThemePalette, Typography, useTheme } from '../theme';
import { Text } from './Text';
import { Touchable, touchableBackground } from './Touchable';

interface ButtonProps {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** The label under its other name; `title` wins. */
  labelText?: string;
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  disable?: boolean;
  disabled?: boolean;
  onPress?: () => void;
  /** The analytics event of a press. */
  customId?: string;
  rippleColor?: string;
  prefix?: ReactNode;
  children?: ReactNode;
  accessibilityLabel?: string;
}

/** The filled button. */
export function Button({
  title,
  labelText,
  titleStyle,
  labelStyle,
  style,
  containerStyle,
  disable = false,
  disabled = false,
  onPress,
  customId,
  rippleColor,
  prefix,
  children,
  accessibilityLabel,
}: ButtonProps) {
  const { theme, styles } = useTheme(makeStyles);
  const label = title || labelText;
  const isDisabled = disable || disabled;
  const isRounded = [style, containerStyle].some((own) => StyleSheet.flatten(own)?.borderRadius);
  const press = () => {
    if (customId) CL.logCustom(customId);
    onPress?.();
  };
  return (
    <View style={containerStyle}>
      <Touchable
        accessibilityLabel={accessibilityLabel ?? label}
        disabled={isDisabled}
        onPress={press}
        ripple={touchableBackground(rippleColor ?? theme.Secondary, isRounded)}
        style={styles.area}
      >
        <View style={[styles.block, isDisabled && styles.disabledBlock, style]}>
          {prefix}
          {label ? (
            <Text
              style={[styles.label, isDisabled && styles.disabledLabel, titleStyle, labelStyle]}
            >
              {label}
            </Text>
          ) : null}
          {children}
        </View>
      </Touchable>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    // The block is a little lower than a finger needs; the area around it makes up for that.
    area: { paddingVertical: 2, marginVertical: -2 },
    block: {
      height: 40,
      borderRadius: Conventions.borderRadius,
      borderWidth: 1,
      justifyContent: 'center',
      overflow: 'hidden',
      backgroundColor: theme.Primary,
      borderColor: theme.Primary,
    },
    disabledBlock: { backgroundColor: theme.DisabledButton, borderColor: theme.DisabledButton },
    label: {
      ...Typography.m,
      ...Typography.bold,
      textAlign: 'center',
      color: theme.TextInverted,
    },
    disabledLabel: { color: theme.TextSecondary },
  });
