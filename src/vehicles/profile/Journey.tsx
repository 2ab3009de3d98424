/*
 * Shows the distance and time that a vehicle has covered since the beginning. `useJourney` asks
 * for what the phone lacks and adds up what is there, so the card can show figures before the
 * answer is complete. `timeParts` and `units.distance` turn them into pairs of value and unit,
 * which `Figure` draws. For the selected vehicle the card is a button to the statistics; if days
 * are missing, a notice below it offers another try.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { MissingDays } from '../../rides';
import { Stats, useBrought } from '../../stats';
import { getLabel, Realm, type Values } from '../../store';
import type { GlyphName } from '../../store/constants';
import { isAppOnly, selectedVehicle } from '../../store/selected';
import { getHmsObj } from '../../texts/dateTime';
import * as units from '../../texts/units';
import { useTables } from '../../ui/hooks';
import { Icon, Text, Touchable } from '../../ui/kit';
import { openPage } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

type Vehicle = Values<'Bikes'>;

/** What tells how far a vehicle has gone. */
const TABLES = ['DailyRides', 'RideStats', 'Rides', 'LocalRides'] as const;

/** The way that a vehicle has gone, in metres and seconds, as far as it is known on the phone. */
function useJourney(vehicle: Vehicle) {
  useTables(...TABLES);
  // The question names the vehicle alone. The range can't serve for that, as its end is the
  // present moment and so differs between renders.
  const question = String(vehicle.idx);
  const { answered, askAgain } = useBrought(question, vehicle, { frTs: 0, toTs: Date.now() });
  const count = Realm.countCommits(TABLES);
  // biome-ignore lint/correctness/useExhaustiveDependencies: there is more to count once more is here
  const totals = useMemo(
    () => Stats.instance.totals(vehicle, { frTs: 0, toTs: Date.now() }),
    [vehicle.idx, answered, count],
  );
  // After a change of vehicle the answer may still be the one for the vehicle before. Comparing
  // the questions keeps that answer from marking the new vehicle's figures as partial.
  const isPartial = answered.question === question && !answered.isComplete;
  return { ...totals, isPartial, tryAgain: askAgain };
}

/** Hours and minutes, minutes and seconds, or seconds alone, each with its unit. */
export function timeParts(seconds: number): (readonly [value: string, unit: string])[] {
  // With hours present the seconds are dropped: 3661 gives "01 hr 01 min". Below an hour they
  // stay, so 61 gives "01 min 01 sec".
  const { h, hTxt, m, mTxt, s, sTxt } = getHmsObj(seconds);
  const parts = [[h, hTxt] as const, [m, mTxt] as const, [h ? undefined : s, sTxt] as const];
  // The test is for undefined, so that a "00" is kept, as in "01 hr 00 min". The type guard tells
  // TypeScript that the values left are strings.
  return parts.filter((part): part is [string, string] => part[0] !== undefined);
}

interface FigureProps {
  icon: GlyphName;
  name: string;
  parts: readonly (readonly [value: string, unit: string])[];
}

/**
 * The unit serves as the key of its part, so no unit may come twice in `parts`.
 */
function Figure({ icon, name, parts }: FigureProps) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.figure}>
      <View style={styles.name}>
        <Icon name={icon} size={16} color={theme.TextSecondary} />
        <Text style={styles.quiet}>{name}</Text>
      </View>
      <Text style={styles.value}>
        {parts.map(([value, unit]) => (
          <Text key={unit} style={styles.value}>
            {value}
            <Text style={styles.quiet}>{` ${unit} `}</Text>
          </Text>
        ))}
      </Text>
    </View>
  );
}

/** How far and how long the vehicle has been on the road with us; it leads to the statistics. */
export function Journey({ vehicle }: { vehicle: Vehicle }) {
  const { theme, styles } = useTheme(makeStyles);
  const { distance, duration, isPartial, tryAgain } = useJourney(vehicle);
  // The statistics are those of the selected vehicle.
  const leadsOn = vehicle.idx === selectedVehicle()?.idx && !isAppOnly();
  // The range is set to the whole lifetime before the page opens, so that the statistics start
  // with the range that the card shows.
  const open = () => {
    CL.logCustom(CL.analyticsEvents.button_click.veh_profile_journey_stats);
    Stats.instance.updateSelectedRange('other', 'LIFETIME');
    openPage('Statistics');
  };
  // Built once for both wrappers below: a button when the card leads on, and otherwise a plain
  // view that does not react to a press.
  const content = (
    <>
      <View style={styles.head}>
        <Text style={styles.title}>
          {getLabel('JOURNEY_WITH_TARVO')}
          <Text style={styles.quiet}>{`  ${getLabel('LIFETIME')}`}</Text>
        </Text>
        {leadsOn && <Icon name="arrright" size={16} color={theme.TextSecondary} />}
      </View>
      <View style={styles.figures}>
        <Figure
          icon="distance-4"
          name={getLabel('DISTANCE_TRAVELLED_TEXT')}
          parts={[units.distance(distance)]}
        />
        <View style={styles.rule} />
        <Figure icon="time" name={getLabel('TIME_DUR')} parts={timeParts(duration)} />
      </View>
    </>
  );
  // The notice about missing days lies outside the card, so a press on its retry does not open the
  // statistics as well.
  return (
    <View>
      {leadsOn ? (
        <Touchable activeOpacity={0.7} onPress={open} style={styles.card}>
          {content}
        </Touchable>
      ) : (
        <View style={styles.card}>{content}</View>
      )}
      {isPartial && <MissingDays onRetry={tryAgain} />}
    </View>
  );
}

/**
 * `quiet` resets the weight because it is used inside bold text, and nested text inherits its
 * parent's style. `rule` needs no height: a row stretches its children.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      gap: 16,
      marginHorizontal: 16,
      padding: 16,
      borderRadius: 12,
      backgroundColor: theme.CardPrimary,
    },
    head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    title: { ...Typography.l, ...Typography.bold, flex: 1 },
    figures: { flexDirection: 'row', gap: 16 },
    figure: { flex: 1, gap: 8 },
    name: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    value: { ...Typography.xl, ...Typography.bold },
    quiet: { ...Typography.s, fontWeight: 'normal', color: theme.TextSecondary },
    rule: { width: 1, backgroundColor: theme.BorderSeptenary },
  });
