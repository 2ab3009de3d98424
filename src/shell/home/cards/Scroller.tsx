/*
 * Slides a button in from the bottom edge when it is to be shown and out again when not. It stays
 * mounted until the slide out has finished, so `isDrawn` follows `isShown` with a delay. A press
 * is logged and then left to the caller, who does the scrolling and the hiding.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { CL } from '../../../base/services';
import { getLabel } from '../../../store';
import { Icon, Text, Touchable } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

interface ScrollerProps {
  isShown: boolean;
  onPress: () => void;
}

/**
 * Vertical shifts from the bottom edge: 56 moves the button down out of view, -16 lifts it 16
 * above the edge.
 */
const [BELOW, ABOVE] = [56, -16];

/** Leads back to the top of a long page. */
export function Scroller({ isShown, onPress }: ScrollerProps) {
  const { theme, styles } = useTheme(makeStyles);
  const [offset] = useState(() => new Animated.Value(BELOW));
  /** Also while it slides away. */
  const [isDrawn, setDrawn] = useState(false);
  useEffect(() => {
    // Drawn before the slide in begins, as there would be nothing to see otherwise.
    if (isShown) setDrawn(true);
    const slide = Animated.timing(offset, {
      toValue: isShown ? ABOVE : BELOW,
      duration: 200,
      useNativeDriver: true,
    });
    // A stopped slide reports `finished` as false and changes nothing. If the button is wanted
    // again halfway out, the old slide thus can't remove it.
    slide.start(({ finished }) => finished && setDrawn(isShown));
    return () => slide.stop();
  }, [isShown, offset]);
  if (!isDrawn) return null;
  const press = () => {
    CL.logCustom(CL.analyticsEvents.button_click.homeVideos_scrollTop);
    onPress();
  };
  return (
    <Animated.View style={[styles.place, { transform: [{ translateY: offset }] }]}>
      <Touchable hitSlop={8} onPress={press} style={styles.pill}>
        <Icon name="arrup" size={12} color={theme.TextPrimary} />
        <Text style={[Typography.s, Typography.medium]}>{getLabel('SCROLL_TOP')}</Text>
      </Touchable>
    </Animated.View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    place: { position: 'absolute', bottom: 0, alignSelf: 'center' },
    pill: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      paddingHorizontal: 16,
      paddingVertical: 10,
      borderRadius: 20,
      backgroundColor: theme.HeaderTertiary,
    },
  });
