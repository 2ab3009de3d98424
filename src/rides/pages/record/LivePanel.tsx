/*
 * Shows the running figures of the active ride below the map. On mount it asks the phone for the
 * history of the ride; after that two bus events feed it, USER_RIDE_HIST with the totals and
 * USER_LOC with the speed of the moment. Both are kept as numbers and turned into texts at each
 * render. A note stands above them when the stored ride is STOPPING although no stop is running
 * now.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEvents } from '../../../base/bus';
import { EB } from '../../../host';
import { getLabel } from '../../../store';
import { RIDE_STATE } from '../../../store/constants';
import { Text } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import type { ActiveRide } from '../../own/rows';
import { figureTexts, type Totals, withNewer } from './figures';

/** How far the panel lies over the lower edge of the map. */
export const OVERLAP = 32;

interface LivePanelProps {
  active: ActiveRide;
  /** The ride is being stopped now. */
  isStopping: boolean;
}

/** The figures of the ride that is being recorded. */
export function LivePanel({ active: { ride, type }, isStopping }: LivePanelProps) {
  const { styles } = useTheme(makeStyles);
  const [totals, setTotals] = useState<Totals>();
  const [speed, setSpeed] = useState<number>();
  const { idx: rid, vid, state } = ride;
  useEvents({
    USER_RIDE_HIST(newer) {
      // News of another vehicle is dropped. The updater form builds on the latest totals, so a
      // known top speed of 41 stays when 30 comes in.
      if (newer.vid === vid) setTotals((known) => withNewer(known, newer));
    },
    USER_LOC(fix) {
      // A `fix` that is no object carries no speed. The factor turns metres per second into km/h,
      // so 5 becomes 18, and a missing `spd` counts as 0.
      if (typeof fix === 'object') setSpeed((fix.spd ?? 0) * 3.6);
    },
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: later figures come by themselves
  useEffect(() => {
    // Nothing is awaited here: totals enter the state only through USER_RIDE_HIST.
    EB.sendMessageToNative({ action: 'getRideHist', data: { rid, typ: type, vid } });
  }, []);

  // Until the first events both are undefined, and the texts show zeros.
  const texts = figureTexts(totals, speed);
  const kmh = ` (${getLabel('KMPH')})`;
  // The rows must differ in length, here 3 and 2, because `row.length` is their React key.
  const rows = [
    [
      [texts.average, getLabel('AVG_SPEED_TEXT') + kmh],
      [texts.current, getLabel('CURR_SPEED_TEXT') + kmh],
      [texts.top, getLabel('TOP_SPEED_TEXT') + kmh],
    ],
    [
      [texts.duration, getLabel('TIME_DUR')],
      [texts.distance, `${getLabel('DISTANCE_TEXT')} (${getLabel('KILOMETERS_TEXT')})`],
    ],
  ];
  return (
    <View style={styles.panel}>
      {state === RIDE_STATE.STOPPING && !isStopping && (
        <Text accessibilityRole="alert" style={styles.note}>
          {getLabel('STOP_NOT_CONFIRMED')}
        </Text>
      )}
      {rows.map((row) => (
        <View key={row.length} style={styles.row}>
          {row.map(([figure, caption]) => (
            <View key={caption} style={styles.figure}>
              <Text numberOfLines={1} style={styles.value}>
                {figure}
              </Text>
              <Text style={styles.caption}>{caption}</Text>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    panel: {
      gap: 16,
      marginTop: -OVERLAP,
      paddingHorizontal: 12,
      paddingVertical: 20,
      borderTopLeftRadius: OVERLAP,
      borderTopRightRadius: OVERLAP,
      backgroundColor: theme.Background,
    },
    note: { ...Typography.m, textAlign: 'center', color: theme.Error },
    row: { flexDirection: 'row' },
    figure: { flex: 1, alignItems: 'center', gap: 2, paddingHorizontal: 4 },
    value: { ...Typography.bold, fontSize: 20, fontVariant: ['tabular-nums'] },
    caption: { ...Typography.s, textAlign: 'center', color: theme.TextSecondary },
  });
