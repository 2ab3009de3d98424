import { StyleSheet, useWindowDimensions } from 'react-native';
import { getLabel, type Values } from '../../store';
import { isTwoWheeler } from '../../store/constants';
import { Text } from '../../ui/kit';
import { Bike, Car } from '../../ui/pictures/safeParking';
import { good, Typography, useTheme } from '../../ui/theme';
import { LARGE } from './ActivationCircle';
import { Scaled } from './Scaled';

export type ParkedVehicle = Pick<Values<'Bikes'>, 'typ' | 'mo' | 'reg'>;

interface ParkedProps {
  vehicle: ParkedVehicle;
  /** Since when, or from when to when; and what the schedule is called. */
  lines: readonly string[];
}

/** The vehicle that stands safely, within the grown circle. */
export function Parked({ vehicle, lines }: ParkedProps) {
  const colors = useTheme();
  const { width } = useWindowDimensions();
  const room = width * LARGE * 0.7;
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
      <Text style={[styles.state, { color: good(colors) }]}>{getLabel('SAFE_PARK_ACTIVE')}</Text>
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
