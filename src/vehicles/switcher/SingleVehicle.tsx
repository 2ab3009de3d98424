import { Animated, StyleSheet, View } from 'react-native';
import type { Values } from '../../store';
import { getBikeNameObj } from '../../texts/vehicleNames';
import { ProductLabel, Text, Touchable, touchableBackground } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { VehiclePicture } from '../look/VehiclePicture';
import { planBadgeOfHome } from '../plans/badges';
import { PlanNote } from '../plans/PlanNote';
import { ROW } from './measures';

interface SingleVehicleProps {
  vehicle: Values<'Bikes'>;
  /** The row does not react visibly: it only closes the panel. */
  selected?: boolean;
  focusable?: boolean;
  /** How much of the note about the data plan shows. */
  planOpacity: Animated.AnimatedInterpolation<number>;
  onPress: () => void;
}

/** A vehicle in the panel at the top of home. */
export function SingleVehicle({
  vehicle,
  selected,
  focusable = true,
  planOpacity,
  onPress,
}: SingleVehicleProps) {
  const { theme, styles } = useTheme(makeStyles);
  const name = getBikeNameObj(vehicle, true);
  return (
    <Touchable
      tabIndex={focusable ? 0 : -1}
      onPress={onPress}
      activeOpacity={selected ? 1 : undefined}
      ripple={selected ? undefined : touchableBackground(theme.Quaternary)}
      style={styles.row}
    >
      <View style={styles.picture}>
        <VehiclePicture vehicle={vehicle} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[Typography.l, Typography.bold]}>
          {name?.secondary || name?.primary}
        </Text>
        <View style={styles.line}>
          {vehicle.reg ? <Text style={styles.registration}>{vehicle.reg}</Text> : null}
          <ProductLabel vehicle={vehicle} />
        </View>
      </View>
      <Animated.View style={[styles.plan, { opacity: planOpacity }]}>
        <PlanNote badge={planBadgeOfHome(vehicle.did)} style={[Typography.xs, Typography.bold]} />
      </Animated.View>
    </Touchable>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      height: ROW,
      paddingHorizontal: 16,
    },
    picture: { width: 40, alignItems: 'center' },
    texts: { flex: 1, gap: 2 },
    line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    registration: { ...Typography.s, color: theme.TextSecondary },
    // In the selected vehicle's row the bell takes this place while the panel is closed.
    plan: { minWidth: 44, alignItems: 'flex-end' },
  });
