import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { ModalHeader, Text } from '../kit';
import { useGoBack } from '../navigation';
import { type ThemePalette, Typography, useTheme } from '../theme';

/** The band of the large title. */
const BAND = 34;
/** How far the page is scrolled once the title stands beside the arrow. */
const COLLAPSED = 2 * BAND;

export interface HeaderProps {
  label: string;
  /** Of the ground. */
  color?: string;
  /** How far the page below has been scrolled. */
  scrollOffset: Animated.Value;
  /** Stands in a row below the title. */
  children?: ReactNode;
}

/** The head of a page with a large title, which moves up beside the arrow as the page is scrolled. */
export function Header({ label, color, scrollOffset, children }: HeaderProps) {
  const { theme, styles } = useTheme(makeStyles);
  const goBack = useGoBack();
  const way = (...outputRange: [number, number]) =>
    scrollOffset.interpolate({ inputRange: [0, COLLAPSED], outputRange, extrapolate: 'clamp' });
  const up = { translateY: way(0, -46) };
  const ground = { backgroundColor: color ?? theme.BackgroundQuaternary };
  return (
    <View>
      {/* Ends where the page begins, which comes up by the height of the band. */}
      <Animated.View
        style={[StyleSheet.absoluteFill, ground, { transform: [{ translateY: way(0, -BAND) }] }]}
      />
      <ModalHeader onBackPress={goBack} headerStyle={styles.bar} />
      <View style={styles.band}>
        <Animated.View
          style={[
            styles.title,
            { transform: [up, { translateX: way(0, 20) }, { scale: way(1, 0.89) }] },
          ]}
        >
          <Text
            accessibilityRole="header"
            allowFontScaling={false}
            numberOfLines={1}
            style={styles.label}
          >
            {label}
          </Text>
        </Animated.View>
      </View>
      <Animated.View style={[styles.row, { transform: [up] }]}>{children}</Animated.View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    bar: { backgroundColor: theme.Transparent },
    band: { height: BAND, justifyContent: 'center', paddingHorizontal: 24 },
    title: { transformOrigin: 'left' },
    label: { ...Typography.bold, fontSize: 18, lineHeight: 24, color: theme.TextPrimary },
    row: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 24 },
  });
