/*
 * Tells in two lines of text whether the vehicle is guarded now or will be within the hour, and
 * draws nothing if neither holds. An active guard comes first, and the schedules are searched only
 * without one. While a guard is active, a warning about the road takes the place of the calm
 * second line.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useDoing } from '../../realtime';
import { getLabel } from '../../store';
import { useSelectedVehicle } from '../../ui/hooks';
import { Text, Touchable } from '../../ui/kit';
import { good, type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { isInstant, safeParkingsOf } from '../triggers/rows';
import { useGuard } from '../triggers/useGuard';
import { startsSoon } from '../triggers/windows';
import { onRoad } from './onRoad';

const MINUTE = 60_000;

/** The first schedule that begins within the hour, and in how many minutes. */
function nextOf(vid: number, now = Date.now()) {
  for (const parking of safeParkingsOf(vid)) {
    // Holds the starting time itself, or something falsy for a parking that is switched off,
    // instant or not about to start.
    const start = parking.isEnabled && !isInstant(parking) && startsSoon(parking, now);
    // Rounds down: 90 seconds ahead gives 1 minute, and 40 seconds gives 0, which takes the plural
    // label below. The first match in the list wins, even if a later one starts sooner.
    if (start) return { name: parking.nm, minutes: Math.floor((start - now) / MINUTE) };
  }
  return undefined;
}

interface StatusProps {
  style?: StyleProp<ViewStyle>;
  /** Says nothing of an instant parking. */
  noInstant?: boolean;
  /** Names the schedule that is active. */
  showAlertNm?: boolean;
  onPress?: () => void;
}

/** What guards the selected vehicle at the moment, or soon will. */
export function SPActivationStatus({ style, noInstant, showAlertNm, onPress }: StatusProps) {
  const colors = useTheme();
  const { styles } = useTheme(makeStyles);
  // The hooks below must run on each render, so 0 stands in while no vehicle is selected.
  const vid = useSelectedVehicle()?.idx ?? 0;
  const active = useGuard(vid);
  const warning = onRoad[useDoing(vid)];
  const next = active ? undefined : nextOf(vid);
  // An active instant parking hides the whole box here; no coming schedule is shown instead.
  if (active && noInstant && isInstant(active)) return null;
  if (!active && !next) return null;

  // Stays undefined while a guard is active, so that the title falls back to the label for an
  // active guard.
  const soon =
    next && getLabel(next.minutes === 1 ? 'ACTIV_IN_MIN' : 'ACTIV_IN_MINS', next.minutes);
  const calm = showAlertNm ? active?.nm : getLabel('RELAX_SP');
  const state = warning ? getLabel(warning) : calm;
  return (
    <Touchable
      accessibilityRole={onPress ? 'button' : 'text'}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.frame, style]}
    >
      <Text style={[styles.first, active && !warning && { color: good(colors) }]}>
        {soon ?? getLabel('SAFE_PARK_ACTIVE_TEXT')}
      </Text>
      <Text style={styles.second}>{active ? state : next?.name}</Text>
    </Touchable>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    frame: {
      alignItems: 'center',
      gap: 4,
      padding: 12,
      borderWidth: 1,
      borderRadius: 8,
      borderColor: theme.BorderPrimary,
    },
    first: { ...Typography.m, ...Typography.bold, textAlign: 'center', color: theme.Primary },
    second: { ...Typography.m, textAlign: 'center', color: theme.TextSecondary },
  });
