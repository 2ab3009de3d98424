/*
 * Draws one vehicle as a row with its picture, name, registration and product label, and leaves
 * the right end to whatever the caller passes in.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Row } from '../../store';
import { getBikeNameObj } from '../../texts/vehicleNames';
import { ProductLabel, Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { VehiclePicture } from '../../vehicles';

interface Props {
  vehicle: Row<'Bikes'>;
  /** Stands at the right end. */
  children?: ReactNode;
}

/** A vehicle as its owner knows it: how it looks, what it is, its registration, and its tracker. */
export function VehicleCard({ vehicle, children }: Props) {
  const { styles } = useTheme(makeStyles);
  // The secondary name is preferred, and an empty one gives way to the primary. Without a name
  // object the line stays blank. An empty registration draws no element at all, so no gap is left
  // before the product label.
  const name = getBikeNameObj(vehicle, true);
  return (
    <View style={styles.card}>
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
      {children}
    </View>
  );
}

/**
 * The texts take the width that is left and so push the children to the right. On a card 360 wide
 * without children they get 360 - 32 - 40 - 16 = 272.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 16,
      minHeight: 80,
      padding: 10,
      paddingHorizontal: 16,
      borderRadius: 15,
      backgroundColor: theme.CardPrimary,
    },
    picture: { width: 40, alignItems: 'center' },
    texts: { flex: 1, gap: 4 },
    name: { ...Typography.l, ...Typography.bold, color: theme.TextPrimary },
    line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    registration: { ...Typography.s, color: theme.TextSecondary },
  });
