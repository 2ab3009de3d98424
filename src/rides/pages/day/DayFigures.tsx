/*
 * Turns the figures of the chosen stretch into two rows of icons with texts. DayView passes new
 * figures whenever the map reports a stretch, and what depends on them is worked out again at each
 * drawing. Two facts about the vehicle decide what appears: whether its tracker knows the
 * ignition, which picks the duration to show, and whether it has a fuel tank, without which both
 * money figures are absent.
 */
import { StyleSheet, View } from 'react-native';
import type { GlyphName } from '../../../base/glyphs';
import { inUnits } from '../../../base/units';
import type { StretchFigures } from '../../../host/map';
import { getLabel, type Values } from '../../../store';
import { hasFuelTank } from '../../../store/constants';
import { trackerIn } from '../../../store/trackers';
import { getHmsObj, getHrMinSecDur } from '../../../texts/dateTime';
import { distance, inWords, price, type Quantity, speed } from '../../../texts/units';
import { Icon, Text, Touchable } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { DailyRide } from '../../DailyRide';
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

/**
 * Under 1000 metres the distance is in whole metres, so 850.4 reads 850; from 1000 on it goes
 * through the unit conversion. The choice is made before rounding, so 999.6 still reads 1000 in
 * metres.
 */
const distanceText = (metres: number): string =>
  metres < 1000 ? `${metres.toFixed(0)} ${getLabel('METERS_TEXT')}` : inWords(distance(metres));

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
  /**
   * A pair of value and unit, taken apart in Info so that the unit can be written smaller.
   */
  quantity: Quantity;
  caption?: string;
  /**
   * Makes the figure tappable and gives it the primary colour; without it the touchable is
   * disabled and stays grey. DayView gives it for the top speed only while playback is stopped.
   */
  onPress?: () => void;
}

function Info({ icon, quantity: [value, unit], caption, onPress }: InfoProps) {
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
  // With ignition known, dur is shown beside the stopwatch and the running time gets a line of its
  // own, provided the vehicle has a did. Otherwise runningTime takes the stopwatch's place.
  const { knowsIgnition } = trackerIn(vehicle?.idx);
  // Undefined means that cost does not apply and hides both money figures. A cost of 0 or less
  // still shows, as N/A. The price per unit of distance is cost / inUnits(dst), so 50 over 20
  // gives 2.5, and a dst of 0 gives 0.0 instead of a division by zero.
  const cost =
    vehicle && hasFuelTank(vehicle)
      ? DailyRide.instance.getFuelCost(dst, day, vehicle.idx)
      : undefined;
  return (
    <View style={styles.figures}>
      {!!vehicle?.did && knowsIgnition && (
        <Text style={styles.running}>
          {`${getLabel('TOTAL_RUNNING_TIME')}: ${runningTime ? getHrMinSecDur(getHmsObj(runningTime)) : ''}`}
        </Text>
      )}
      <View style={styles.row}>
        <Figure icon="distance-1" text={distanceText(dst)} />
        <Figure
          icon="stopwatch"
          text={getHrMinSecDur(getHmsObj(knowsIgnition ? dur : runningTime))}
        />
        {cost !== undefined && <Figure icon="coil" text={price(cost > 0 ? cost : 'N/A', ' ')} />}
      </View>
      <View style={styles.row}>
        <Info
          icon="avgspeed"
          quantity={speed(averageSpeed(vehicle, figures))}
          caption={getLabel('AVG_SPEED_TEXT')}
        />
        <Info
          icon="topspeed"
          quantity={speed(tps)}
          caption={getLabel('TOP_SPEED_TEXT')}
          onPress={onTopSpeed}
        />
        {cost !== undefined && (
          <Info
            icon="rupee-symb"
            quantity={[
              price(dst ? (cost / inUnits(dst)).toFixed(1) : '0.0', ' '),
              `/${getLabel('KILOMETERS_TEXT')}`,
            ]}
          />
        )}
      </View>
    </View>
  );
}

/**
 * Rows may wrap on a narrow window or with long texts. This block then grows and the map above it
 * in DayView shrinks, which is why DayView fits the track anew after a layout change.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    figures: { gap: 12, padding: 12 },
    running: { ...Typography.s, textAlign: 'center', color: theme.TextSecondary },
    row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around', gap: 12 },
    figure: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    small: { ...Typography.xs, color: theme.TextSecondary },
  });
