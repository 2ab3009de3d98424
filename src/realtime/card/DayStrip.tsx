import { useIsFocused } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ComputedRealtimeData, useEvents } from '../../base/bus';
import { RDH } from '../../base/services';
import { today } from '../../host';
import { useOnline } from '../../net';
import { getLabel } from '../../store';
import { STAT_TYPE } from '../../store/constants';
import * as dateTime from '../../texts/dateTime';
import { getStatLabel } from '../../texts/statLabels';
import { Shimmer, Text } from '../../ui/kit';
import { BatteryIconHorizontal } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { speedNow } from '../dashboard/figures';
import { type Doing, doingNow } from '../data/doing';

type Ride = ComputedRealtimeData['ride'];

interface DayStripProps {
  vid: number;
  /** The charge of a tracker with a battery of its own, in bars. */
  battery?: number;
}

const clock = (seconds: number) => dateTime.getHourMin(new Date(seconds * 1000));

type Field = [name: string, value: string];

/** Where nobody can know the speed, when the vehicle was last heard. */
function speedField({ latestEvt }: Partial<Ride>, doing: Doing): Field {
  const speed = speedNow(doing, latestEvt?.spd);
  if (speed !== undefined || !latestEvt) {
    return [getLabel('SPEED'), getStatLabel(speed, STAT_TYPE.avgSpeed, 0)];
  }
  const isToday = latestEvt.ts >= today.get();
  const time = isToday ? clock(latestEvt.ts) : dateTime.getDateOrDay(latestEvt.ts, true);
  return [getLabel('LAST_SEEN_TEXT'), time];
}

function fieldsOf(ride: Ride | undefined, doing: Doing): Field[] {
  return [
    [getLabel('DISTANCE_TEXT'), getStatLabel(ride?.dst, STAT_TYPE.distance, 1)],
    speedField(ride ?? {}, doing),
    [getLabel('TOTAL_DURATION_TEXT'), dateTime.durationText(ride?.dur ?? 0)],
    [getLabel('TOP_SPEED_TEXT'), getStatLabel(ride?.tps, STAT_TYPE.topSpeed, 0)],
  ];
}

/**
 * The vehicle's day in four figures, as soon as the phone has caught up with it; drawn again with each
 * message while the page is seen.
 */
export function DayStrip({ vid, battery }: DayStripProps) {
  const { theme, styles } = useTheme(makeStyles);
  const isFocused = useIsFocused();
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEvents({ COMPUTED_REALTIME_DATA: (record) => isFocused && record.vid === vid && redraw() });
  const doing = doingNow(vid, useOnline());
  const ride = RDH.computedDataMap[vid]?.ride;
  const colors = [theme.LocationLoaderBackground, theme.LocationLoaderForeground] as const;
  const isReady = RDH.isHistoryFetchedMap[vid];
  return (
    <LinearGradient
      colors={[theme.WindowGradient1, theme.WindowGradient2]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={styles.strip}
    >
      {isReady ? (
        <>
          <View style={styles.heading}>
            <Text style={styles.today}>{getLabel('TODAY')}</Text>
            {ride?.rideStartTs ? (
              <Text style={styles.since}>{`${getLabel('SINCE_')} ${clock(ride.rideStartTs)}`}</Text>
            ) : null}
            {battery === undefined ? null : (
              <BatteryIconHorizontal
                height={24}
                batteryBorder={theme.TextPrimary}
                bars={battery}
                style={styles.battery}
              />
            )}
          </View>
          <View style={styles.fields}>
            {fieldsOf(ride, doing).map(([name, value]) => (
              <Text key={name} style={styles.field}>
                <Text style={{ color: theme.TextSecondary }}>{`${name}: `}</Text>
                {value}
              </Text>
            ))}
          </View>
        </>
      ) : (
        <>
          <Shimmer height={10} width="30%" colors={colors} />
          <Shimmer height={14} colors={colors} />
          <Shimmer height={14} colors={colors} />
        </>
      )}
    </LinearGradient>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    strip: { position: 'absolute', right: 0, bottom: 0, left: 0, gap: 6, padding: 12 },
    heading: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 14 },
    today: { ...Typography.xs, ...Typography.bold, color: '#47B22D' },
    since: { ...Typography.xs, color: theme.TextSecondary },
    battery: { position: 'absolute', top: -4, right: 0 },
    fields: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 4 },
    field: { ...Typography.m, width: '50%', color: theme.TextPrimary },
  });
