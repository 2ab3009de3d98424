import { StyleSheet, View } from 'react-native';
import type { GlyphName } from '../../../base/glyphs';
import type { StretchFigures } from '../../../host/map';
import { getLabel, type Values } from '../../../store';
import { SPEED_THRESHOLD } from '../../../store/constants';
import { checkTarvoWisp } from '../../../store/trackers';
import { getHmsObj, getHrMinSecDur } from '../../../texts/dateTime';
import { Icon, Text, Touchable } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { DailyRide } from '../../DailyRide';
import { burnsFuel } from '../../days/fuel';
import { averageSpeed } from './rides';

interface DayFiguresProps {
  vehicle: Values<'Bikes'> | undefined;
  /** Of the chosen stretch. */
  figures: StretchFigures;
  /** Its first second. */
  day: number;
  /** Shows on the map where the vehicle was fastest. */
  onTopSpeed?: () => void;
}

const distanceText = (metres: number): string =>
  metres < 1000
    ? `${metres.toFixed(0)} ${getLabel('METERS_TEXT')}`
    : `${(metres / 1000).toFixed(1)} ${getLabel('KILOMETERS_TEXT')}`;

const speedText = (speed: number): string =>
  speed < SPEED_THRESHOLD ? speed.toFixed(1) : String(SPEED_THRESHOLD);

function Figure({ icon, text }: { icon: GlyphName; text: string }) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.figure}>
      <Icon name={icon} size={18} color={theme.TextSecondary} />
      <Text style={[Typography.m, Typography.bold]}>{text}</Text>
    </View>
  );
}

interface InfoProps {
  icon: GlyphName;
  value: string;
  unit: string;
  caption?: string;
  onPress?: () => void;
}

function Info({ icon, value, unit, caption, onPress }: InfoProps) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <Touchable disabled={!onPress} hitSlop={4} onPress={onPress} style={styles.figure}>
      <Icon name={icon} size={18} color={onPress ? theme.Primary : theme.TextSecondary} />
      <View>
        <Text style={[Typography.m, Typography.bold, onPress && { color: theme.Primary }]}>
          {value}
          <Text style={styles.small}>{` ${unit}`}</Text>
        </Text>
        {caption && <Text style={styles.small}>{caption}</Text>}
      </View>
    </Touchable>
  );
}

/** How far, how long, how fast and for how much the vehicle has gone on the chosen stretch. */
export function DayFigures({ vehicle, figures, day, onTopSpeed }: DayFiguresProps) {
  const { styles } = useTheme(makeStyles);
  const { dst, dur, tps, runningTime } = figures;
  const isWireless = checkTarvoWisp(vehicle?.idx);
  const cost =
    vehicle && burnsFuel(vehicle)
      ? DailyRide.instance.getFuelCost(dst, day, vehicle.idx)
      : undefined;
  const kmph = getLabel('KMPH');
  return (
    <View style={styles.figures}>
      {!!vehicle?.did && !isWireless && (
        <Text style={styles.running}>
          {`${getLabel('TOTAL_RUNNING_TIME')}: ${runningTime ? getHrMinSecDur(getHmsObj(runningTime)) : ''}`}
        </Text>
      )}
      <View style={styles.row}>
        <Figure icon="distance-1" text={distanceText(dst)} />
        <Figure icon="stopwatch" text={getHrMinSecDur(getHmsObj(isWireless ? runningTime : dur))} />
        {cost !== undefined && <Figure icon="coil" text={`₹ ${cost > 0 ? cost : 'N/A'}`} />}
      </View>
      <View style={styles.row}>
        <Info
          icon="avgspeed"
          value={speedText(averageSpeed(vehicle, figures))}
          unit={kmph}
          caption={getLabel('AVG_SPEED_TEXT')}
        />
        <Info
          icon="topspeed"
          value={speedText(tps)}
          unit={kmph}
          caption={getLabel('TOP_SPEED_TEXT')}
          onPress={onTopSpeed}
        />
        {cost !== undefined && (
          <Info
            icon="rupee-symb"
            value={`₹ ${dst ? (cost / (dst / 1000)).toFixed(1) : '0.0'}`}
            unit="/km"
          />
        )}
      </View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    figures: { gap: 12, padding: 12 },
    running: { ...Typography.s, textAlign: 'center', color: theme.TextSecondary },
    row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around', gap: 12 },
    figure: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    small: { ...Typography.xs, color: theme.TextSecondary },
  });
