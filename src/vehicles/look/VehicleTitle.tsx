/*
 * Sets a vehicle's picture beside its texts. It returns two siblings without a container of their
 * own, so the parent has to lay them out in a row.
 */
import { StyleSheet, View } from 'react-native';
import type { Values } from '../../store';
import { getBikeNameObj } from '../../texts/vehicleNames';
import { ProductLabel, Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { VehiclePicture } from './VehiclePicture';

/** A vehicle's picture and name, with its registration and its tracker below. */
export function VehicleTitle({ vehicle }: { vehicle: Values<'Bikes'> }) {
  const { styles } = useTheme(makeStyles);
  // The long form is asked for, and its secondary part serves as the title; the primary part steps
  // in when that is missing or empty.
  const name = getBikeNameObj(vehicle, true);
  return (
    <>
      <View style={styles.picture}>
        <VehiclePicture vehicle={vehicle} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {name?.secondary || name?.primary}
        </Text>
        <View style={styles.line}>
          {vehicle.reg ? <Text style={styles.registration}>{vehicle.reg}</Text> : null}
          <ProductLabel vehicle={vehicle} />
        </View>
      </View>
    </>
  );
}

/**
 * The picture's column has a fixed width, so titles in a list line up however wide their markers
 * are.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    picture: { width: 40, alignItems: 'center' },
    texts: { flex: 1, gap: 4 },
    name: { ...Typography.l, ...Typography.bold, textTransform: 'capitalize' },
    line: { flexDirection: 'row', alignItems: 'center', columnGap: 8, flexWrap: 'wrap' },
    registration: { ...Typography.s, color: theme.TextSecondary },
  });
