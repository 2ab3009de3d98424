import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Row } from '../../store';
import { type GlyphName, vehConventions } from '../../store/constants';
import { getBikeNameObj } from '../../texts/vehicleNames';
import { Icon, ProductLabel, Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

const GLYPHS: Readonly<Record<number, GlyphName>> = {
  [vehConventions.bike]: 'bikeicon',
  [vehConventions.car]: 'caricon',
  [vehConventions.rick]: 'rickicon',
  [vehConventions.truck]: 'truckicon',
  [vehConventions.cycle]: 'cycleicon',
};

interface Props {
  vehicle: Row<'Bikes'>;
  /** Stands at the right end. */
  children?: ReactNode;
}

/** A vehicle as its owner knows it: what it is, its registration, and its tracker. */
export function VehicleCard({ vehicle, children }: Props) {
  const { theme, styles } = useTheme(makeStyles);
  const name = getBikeNameObj(vehicle, true);
  return (
    <View style={styles.card}>
      <View style={styles.disc}>
        <Icon name={GLYPHS[vehicle.typ] ?? 'vehicle'} size={24} color={theme.Primary} />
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

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 16,
      padding: 16,
      borderRadius: 15,
      backgroundColor: theme.CardPrimary,
    },
    disc: {
      width: 48,
      height: 48,
      borderRadius: 24,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.Tertiary,
    },
    texts: { flex: 1, gap: 4 },
    name: { ...Typography.l, ...Typography.bold, color: theme.TextPrimary },
    line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    registration: { ...Typography.s, color: theme.TextSecondary },
  });
