/*
 * Writes a change in percent as one line with an arrow, a colour and the words for the previous
 * period, and gives screen readers the same as a sentence.
 */
import { StyleSheet } from 'react-native';
import { getLabel } from '../../../store';
import { Icon, Text } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { inkOf } from '../charts/ink';

/**
 * Base colours; inkOf adapts them to the light or dark theme before they are drawn.
 */
const UP = '#5FA04F';
const DOWN = '#D24343';

/** Beyond any number there is no percentage: before there was nothing. */
const percentOf = (change: number): string =>
  change === Infinity ? '100+%' : `${Math.abs(change) || 0}%`;

/** By how many percent a figure has changed since the time as long before. */
export function Comparison({ change }: { change: number }) {
  const { isDarkTheme, styles } = useTheme(makeStyles);
  const isMore = change > 0;
  const color = inkOf(isMore ? UP : DOWN, isDarkTheme);
  // Carries no sign, as the icon and the direction tell it: -12 becomes 12%. Infinity becomes
  // 100+%, and NaN falls back to 0%.
  const percent = percentOf(change);
  const [versus, before] = [getLabel('VERSUS'), getLabel('PREVIOUS_PERIOD')];
  const direction = getLabel(isMore ? 'INCREASED' : 'DECREASED');
  return (
    <Text accessibilityLabel={`${direction} ${percent} ${versus} ${before}`} style={styles.line}>
      <Icon name={isMore ? 'increase' : 'decrease'} size={12} color={color} />
      <Text style={[styles.percent, { color }]}> {percent} </Text>
      {versus} <Text style={styles.percent}>{before}</Text>
    </Text>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    line: { ...Typography.xs, color: theme.TextSecondary },
    percent: { fontWeight: 'bold' },
  });
