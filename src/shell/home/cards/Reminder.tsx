/*
 * Draws a pressable line with a label and an arrow, over which a narrow bar of light passes. The
 * same two colours are used for the text and the border, and the window's width sets how far the
 * light travels.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GradientText, Icon, Shine, TouchableScale } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

interface ReminderProps {
  label: string;
  onPress: () => void;
}

/** A line about something that is still to be done, with a light that runs over it. */
export function Reminder({ label, onPress }: ReminderProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { width } = useWindowDimensions();
  // Shared by frame and text, so that both show the same gradient.
  const ink = [theme.VelmarLabel1, theme.VelmarLabel2] as const;
  return (
    <TouchableScale
      disableBg
      activeScale={0.995}
      hitSlop={8}
      accessibilityLabel={label}
      onPress={onPress}
    >
      <LinearGradient colors={ink} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.frame}>
        <View style={styles.strip}>
          <GradientText colors={ink} style={styles.text}>
            {label}
          </GradientText>
          <Icon name="arrbigright" size={12} color={theme.VelmarLabel2} />
          <Shine from={-50} to={width - 32} duration={2500} tilt="45deg" style={styles.shine} />
        </View>
      </LinearGradient>
    </TouchableScale>
  );
}

/**
 * The border is the frame's gradient showing through its hairline padding around the opaque strip.
 * The bar of light reaches from 32 above the strip to 64 below its top, well beyond the minimum
 * height of 32, so its ends stay out of sight when tilted. At a window width of 360 it runs from
 * -50 to 328.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    frame: { padding: StyleSheet.hairlineWidth, borderRadius: 8, overflow: 'hidden' },
    strip: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 8,
      minHeight: 32,
      paddingHorizontal: 12,
      paddingVertical: 6,
      borderRadius: 8,
      overflow: 'hidden',
      backgroundColor: theme.Background,
    },
    text: { ...Typography.s, ...Typography.bold, flexShrink: 1 },
    shine: { top: -32, width: 10, height: 96, backgroundColor: theme.ShineBackground },
  });
