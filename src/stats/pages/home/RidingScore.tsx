/*
 * Shows the riding score with its band and change, or a picture with the reason why there is none.
 * The reasons are tested one after another and the first that applies returns: no distance, too
 * little distance, a range that begins too early, and a score that could not be fetched. The order
 * matters, because each test relies on the earlier ones having been passed.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../../store';
import { isTwoWheeler, MINIMUM_RIDING_SCORE_DISTANCE } from '../../../store/constants';
import { Text } from '../../../ui/kit';
import { AlertIcon, RoadBike, RoadCar, TravellingBike, TravellingCar } from '../../../ui/pictures';
import { Palette, type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { getRidingScoreData, RIDE_SCORE_START, scoreStartText } from '../bands';
import { inkOf } from '../charts/ink';
import { Comparison } from './Comparison';

interface RidingScoreProps {
  /** In metres; without enough of them nobody can judge. */
  distance?: number;
  rideScore?: number;
  /**
   * Any number is shown, 0 included; null and undefined leave the comparison out.
   */
  change?: number | null;
  /** When the range begins, in ms. */
  from: number;
  vehicleType?: number;
  /** Nobody could be asked for all that the vehicle has done. */
  isUnknown?: boolean;
}

/** How well somebody has ridden, or why nobody can tell. */
export const RidingScore = memo(function RidingScore({
  distance = 0,
  rideScore = 0,
  change,
  from,
  vehicleType,
  isUnknown = false,
}: RidingScoreProps) {
  const { theme, themeName, styles } = useTheme(makeStyles);
  const isBike = isTwoWheeler(vehicleType);
  const note = (picture: ReactNode, text: string) => (
    <View style={styles.note}>
      {picture}
      <Text style={styles.text}>{text}</Text>
    </View>
  );
  // Shared by all the pictures; the alert icon sets its width of 110 after the spread, which
  // overrides the 80.
  const size = { theme: themeName, width: 80, height: 60 };
  // A missing distance has become 0 by now. Whether that means no rides or no answer is told only
  // by isUnknown, hence the two texts.
  if (!distance) {
    const Picture = isBike ? TravellingBike : TravellingCar;
    return note(
      <Picture {...size} />,
      getLabel(isUnknown ? 'UNABLE_TO_CONNECT' : 'VEHICLE_VACATION_NOTE'),
    );
  }
  // Some distance is certain here, so the note is about too few metres and not about a vehicle at
  // rest.
  if (distance < MINIMUM_RIDING_SCORE_DISTANCE) {
    const Picture = isBike ? RoadBike : RoadCar;
    return note(<Picture {...size} />, getLabel('RS_DISTANCE_NOTE'));
  }
  // The beginning of the range decides: one that starts before RIDE_SCORE_START gets the note even
  // if it ends after it and has a score.
  if (from < RIDE_SCORE_START) {
    return note(<AlertIcon {...size} width={110} />, scoreStartText());
  }
  // The band is found from the unrounded score, while the digits are rounded: 84.6 is written as
  // 85%.
  const { title, color } = getRidingScoreData(rideScore, theme);
  // A dash as the title stands for no band. It is printed as it is, while real titles are label
  // keys and go through getLabel.
  const isKnown = title !== '-';
  // Both conditions are needed: a score that has a band is still shown when part of the data is
  // missing.
  if (!isKnown && isUnknown) {
    return note(<AlertIcon {...size} width={110} />, getLabel('UNABLE_TO_CONNECT'));
  }
  // White digits can only be read on a darker one.
  const ground = isKnown ? inkOf(color, false) : color;
  return (
    <View style={styles.row}>
      <View style={[styles.box, { borderColor: ground }]}>
        <View style={[styles.score, { backgroundColor: ground }]}>
          <Text style={[styles.digits, !isKnown && styles.none]}>
            {rideScore.toFixed(0)}
            <Text style={styles.percent}>%</Text>
          </Text>
        </View>
        <Text style={styles.band}>{isKnown ? getLabel(title) : title}</Text>
      </View>
      {typeof change === 'number' && (
        <View style={styles.change}>
          <Comparison change={change} />
        </View>
      )}
    </View>
  );
});

/**
 * The box clips its content, so the filled ground of the digits follows the rounded border.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    note: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
    text: { ...Typography.s, flex: 1, color: theme.TextSecondary },
    row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      borderWidth: 1,
      borderRadius: 8,
      overflow: 'hidden',
    },
    score: { minWidth: 48, minHeight: 28, alignItems: 'center', justifyContent: 'center' },
    digits: { fontFamily: 'Exo2', fontSize: 18, fontWeight: 'bold', color: Palette.PureWhite },
    none: { color: theme.TextInverted },
    percent: { fontSize: 12 },
    band: {
      ...Typography.s,
      ...Typography.medium,
      minWidth: 70,
      paddingHorizontal: 8,
      textAlign: 'center',
      color: theme.TextPrimary,
    },
    change: { flex: 1, alignItems: 'center' },
  });
