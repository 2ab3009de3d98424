/*
 * Shows which vehicle is guarded, a picture that fits the circle, the state of the guard and the
 * lines that the caller hands over. The state depends on what the vehicle is doing right now: a
 * warning replaces the reassuring text as soon as there is one.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useDoing } from '../../realtime';
import { getLabel, type Values } from '../../store';
import { isTwoWheeler } from '../../store/constants';
import { Text } from '../../ui/kit';
import { Bike, Car } from '../../ui/pictures/safeParking';
import { good, Typography, useTheme } from '../../ui/theme';
import { LARGE } from './ActivationCircle';
import { onRoad } from './onRoad';
import { Scaled } from './Scaled';

export type ParkedVehicle = Pick<Values<'Bikes'>, 'idx' | 'typ' | 'mo' | 'reg'>;

interface ParkedProps {
  vehicle: ParkedVehicle;
  /** Since when, or from when to when; and what the schedule is called. */
  lines: readonly string[];
}

/** The vehicle under guard, within the grown circle. */
export function Parked({ vehicle, lines }: ParkedProps) {
  const colors = useTheme();
  const { width } = useWindowDimensions();
  // The same length serves as width and height. A square inside a circle can have sides of about
  // 0.707 times the diameter, hence 0.7.
  const room = width * LARGE * 0.7;
  // Undefined when there is nothing to warn of.
  const warning = onRoad[useDoing(vehicle.idx)];
  // Each picture goes with the size it was drawn in. In a room of 200, the car is scaled by 200 /
  // 219, to about 200 by 80.
  const [Picture, size] = isTwoWheeler(vehicle.typ)
    ? ([Bike, [165, 95]] as const)
    : ([Car, [219, 88]] as const);
  return (
    <>
      <Text numberOfLines={1} style={[Typography.l, Typography.medium]}>
        {vehicle.mo || vehicle.reg}
      </Text>
      <Scaled size={size} within={[room, room]}>
        <Picture />
      </Scaled>
      {warning ? (
        <>
          <Text style={styles.state}>{getLabel('SAFE_PARK_ACTIVE_TEXT')}</Text>
          <Text style={[styles.state, { color: colors.theme.Error }]}>{getLabel(warning)}</Text>
        </>
      ) : (
        <Text style={[styles.state, { color: good(colors) }]}>{getLabel('SAFE_PARK_ACTIVE')}</Text>
      )}
      {lines.map((line) => (
        <Text key={line} numberOfLines={1} style={Typography.m}>
          {line}
        </Text>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  state: { ...Typography.m, ...Typography.bold, textAlign: 'center' },
});
