import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../../store';
import { convertDecimalTimeToHrsMins } from '../../../texts/dateTime';
import { ProgressBar, Spinner, Text } from '../../../ui/kit';
import { Typography, useTheme } from '../../../ui/theme';
import { SEARCH, searchedFor } from './look';

const TICK = 10_000;
const HOUR = 3_600_000;

/** How long helpers are still looked for. */
export function SearchProgress({ since }: { since?: number }) {
  const { theme } = useTheme();
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), TICK);
    return () => clearInterval(timer);
  }, []);
  const elapsed = searchedFor(since, now);
  if (!elapsed) return <Spinner size="large" color={theme.Primary} />;
  const left = convertDecimalTimeToHrsMins((SEARCH - elapsed) / HOUR, true).trim();
  return (
    <View style={styles.progress}>
      <Text style={styles.text}>{getLabel('EMER_TIME_LEFT', left)}</Text>
      <ProgressBar progress={elapsed / SEARCH} color={theme.Primary} />
    </View>
  );
}

const styles = StyleSheet.create({
  progress: { gap: 8 },
  text: { ...Typography.m, textAlign: 'center' },
});
