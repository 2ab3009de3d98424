import { Animated, StyleSheet } from 'react-native';
import type { Values } from '../../store';
import { Touchable, touchableBackground } from '../../ui/kit';
import { Typography, useTheme } from '../../ui/theme';
import { VehicleTitle } from '../look/VehicleTitle';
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
  const { theme } = useTheme();
  return (
    <Touchable
      tabIndex={focusable ? 0 : -1}
      onPress={onPress}
      activeOpacity={selected ? 1 : undefined}
      ripple={selected ? undefined : touchableBackground(theme.Quaternary)}
      style={styles.row}
    >
      <VehicleTitle vehicle={vehicle} />
      <Animated.View style={[styles.plan, { opacity: planOpacity }]}>
        <PlanNote badge={planBadgeOfHome(vehicle.did)} style={[Typography.xs, Typography.bold]} />
      </Animated.View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: ROW,
    paddingHorizontal: 16,
  },
  // In the selected vehicle's row the bell takes this place while the panel is closed.
  plan: { minWidth: 44, alignItems: 'flex-end' },
});
