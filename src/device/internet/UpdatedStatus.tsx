/*
 * Puts a refresh button beside the age of the last answer. The caller owns the state: isAsking
 * turns the glyph and `disabled` blocks the press, so the glyph can already stand still while the
 * button is locked. Only the animation and a tick that redraws the age each second live here.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { returnConventionalTime } from '../../texts/dateTime';
import { Icon, Text, Touchable, touchableBackground } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { TURN } from './SharingStatus';

/** Turns for as long as the tracker has not answered. */
function Turning({ isTurning, color }: { isTurning: boolean; color: string }) {
  // Created once, since a new value on each render would cut the view off from the running loop.
  const [way] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isTurning) return undefined;
    const run = Animated.loop(
      Animated.timing(way, {
        toValue: 1,
        duration: TURN,
        easing: Easing.linear,
        useNativeDriver: true,
      }),
    );
    run.start();
    // Runs when the answer comes or the button goes away. Resetting to 0 puts the glyph upright,
    // so the next question starts from there and not from the angle where it halted.
    return () => {
      run.stop();
      way.setValue(0);
    };
  }, [way, isTurning]);
  // A value of 0.25 gives 90 degrees. Both ends look alike, which lets the loop begin again
  // without a visible jump.
  const rotate = way.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <Icon name="cw" size={16} color={color} />
    </Animated.View>
  );
}

/** The time since something, from second to second. */
function Ago({ since }: { since: number }) {
  const { styles } = useTheme(makeStyles);
  // The count itself is never read. Changing it forces a redraw, in which the text is worked out
  // anew although `since` is the same.
  const [, redraw] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => redraw((count) => count + 1), 1000);
    return () => clearInterval(timer);
  }, []);
  return (
    <Text
      style={styles.ago}
    >{`${getLabel('NB_LAST_UPDATE')}: ${returnConventionalTime(since)}`}</Text>
  );
}

interface UpdatedStatusProps {
  updatedTs: number;
  isAsking: boolean;
  disabled: boolean;
  onRefresh: () => void;
}

/** How old the status is, and a button that asks for it anew. */
export function UpdatedStatus({ updatedTs, isAsking, disabled, onRefresh }: UpdatedStatusProps) {
  const { theme, styles } = useTheme(makeStyles);
  const color = disabled ? theme.DisabledTertiary : theme.Primary;
  return (
    <View style={styles.row}>
      <Touchable
        disabled={disabled}
        onPress={onRefresh}
        ripple={touchableBackground(theme.Secondary)}
        style={[styles.button, { borderColor: disabled ? theme.DisabledButton : theme.Primary }]}
      >
        <Turning isTurning={isAsking} color={color} />
        <Text style={[styles.title, { color }]}>{getLabel('NB_REFRESH')}</Text>
      </Touchable>
      <Ago since={updatedTs} />
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      minHeight: 44,
      paddingHorizontal: 16,
      borderWidth: 1,
      borderRadius: 8,
    },
    title: { ...Typography.m, ...Typography.bold },
    ago: { ...Typography.s, flex: 1, color: theme.TextSecondary },
  });
