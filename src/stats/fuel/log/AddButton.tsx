import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { getLabel } from '../../../store';
import { FAB, Text } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

/** When the bubble comes and goes after the page has opened, and how long each takes; in ms. */
const COMES = 2000;
const GOES = 9000;
const FADE = 1000;

/** Says for a while what the button below it is for. */
function Bubble() {
  const { styles } = useTheme(makeStyles);
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fade = (toValue: number, delay: number) =>
      Animated.timing(opacity, {
        toValue,
        delay,
        duration: FADE,
        easing: Easing.inOut(Easing.exp),
        useNativeDriver: true,
      });
    const play = Animated.sequence([fade(1, COMES), fade(0, GOES - COMES - FADE)]);
    play.start();
    return () => play.stop();
  }, [opacity]);
  return (
    <Animated.View aria-hidden style={[styles.bubble, { opacity }]}>
      <Text style={styles.text}>{getLabel('ADD_FUEL')}</Text>
      <View style={styles.tip} />
    </Animated.View>
  );
}

export const AddButton = ({ onPress }: { onPress: () => void }) => (
  <>
    <Bubble />
    <FAB accessibilityLabel={getLabel('ADD_FUEL')} onClick={onPress} />
  </>
);

const TIP = 8;

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    bubble: {
      position: 'absolute',
      right: 40,
      bottom: 110,
      maxWidth: '70%',
      paddingHorizontal: 12,
      paddingVertical: 8,
      borderRadius: 8,
      backgroundColor: theme.Primary,
      pointerEvents: 'none',
    },
    text: { ...Typography.m, color: theme.TextInverted },
    tip: {
      position: 'absolute',
      right: 20,
      bottom: -TIP,
      borderTopWidth: TIP,
      borderLeftWidth: TIP,
      borderRightWidth: TIP,
      borderColor: theme.Transparent,
      borderTopColor: theme.Primary,
    },
  });
