/*
 * Shows how much fuel is left as a row of bars and as a range, and opens the fuel log on a tap.
 * One estimate from fuelLeft feeds the gauge, the spoken label and the range. When there is no
 * estimate, the gauge is left out while the card and its tap remain.
 */
import { StyleSheet, View } from 'react-native';
import { fuelLeft } from '../../stats';
import { getLabel } from '../../store';
import { energyOf, hasFuelTank } from '../../store/constants';
import { trackerOf } from '../../store/trackers';
import { distance, UNKNOWN } from '../../texts/units';
import { Icon, Text, Touchable } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import type { OwnVehicle } from '../mapVehicle';
import { BARS, litBars } from './figures';

/** What has no tank itself may ride on something that has one. */
export const hasFuelCard = (vehicle: OwnVehicle): boolean =>
  hasFuelTank(vehicle) || (energyOf(vehicle) === 'fuel' && !!trackerOf(vehicle).followsAnything);

/**
 * Bars count from 0, so with lit at 3 the bars 0, 1 and 2 take the primary colour and the others
 * the disabled one. Screen readers skip the gauge, as the icon of the card speaks the litres.
 */
function Gauge({ lit }: { lit: number }) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View aria-hidden style={styles.gauge}>
      <Text style={styles.letter}>{getLabel('LETTER_E')}</Text>
      {Array.from({ length: BARS }, (_, bar) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a bar is its place
          key={bar}
          style={[
            styles.bar,
            { backgroundColor: bar < lit ? theme.Primary : theme.DisabledTertiary },
          ]}
        />
      ))}
      <Text style={styles.letter}>{getLabel('LETTER_F')}</Text>
    </View>
  );
}

/** What is left in the tank, and how far it takes the vehicle. */
export function FuelCard({ vehicle }: { vehicle: OwnVehicle }) {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  const left = fuelLeft(vehicle);
  // Stays undefined without an estimate. The drawing below tests for exactly that and not for
  // falsiness, because 0 is a valid result: a gauge with no bar lit.
  const lit = left && litBars(left.litres, vehicle.tcap);
  // The range is kept in kilometres but distance takes metres, so 42 km goes in as 42000. Only the
  // first element of its result is used, since the label after it already names the unit.
  return (
    <Touchable onPress={() => navigate('FuelLog', { selVeh: vehicle })} style={styles.card}>
      <Icon
        name="petrol-pump"
        size={16}
        color={theme.TextSecondary}
        role="img"
        accessibilityLabel={getLabel('FUEL_LEFT', left?.litres.toFixed(1) ?? UNKNOWN)}
      />
      {lit === undefined ? null : <Gauge lit={lit} />}
      <Text style={styles.range}>
        {distance(left && left.km * 1000)[0]}
        <Text style={styles.unit}>{` ${getLabel('KMS_TO_GO')}`}</Text>
      </Text>
    </Touchable>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
    gauge: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    letter: { ...Typography.s, ...Typography.bold, color: theme.TextSecondary },
    bar: { width: 6, height: 10, borderRadius: 1 },
    range: {
      ...Typography.l,
      flex: 1,
      textAlign: 'right',
      fontFamily: 'Exo2',
      fontWeight: 'bold',
      color: theme.TextPrimary,
    },
    unit: { ...Typography.s, fontWeight: 'normal', color: theme.TextSecondary },
  });
