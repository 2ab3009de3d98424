/*
 * Writes two lines: the vehicle's name with a shield, and below it the secondary name followed by
 * the tracker. The product decides the shield and its colour, and in the long form also whether
 * the tracker's name or an invitation to buy one ends the second line.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel, type Values } from '../../store';
import { APP_NAME, PRODUCTS } from '../../store/constants';
import { getBikeNameObj, trackerName } from '../../texts/vehicleNames';
import { Icon, Text } from '../../ui/kit';
import { good, Typography, useTheme } from '../../ui/theme';

interface VehicleNamesProps {
  vehicle: Values<'Bikes'>;
  /** Names the make, too, and what a vehicle without a tracker lacks. */
  isLong?: boolean;
}

/** What a vehicle and its tracker are called, in two lines. */
export function VehicleNames({ vehicle, isLong = false }: VehicleNamesProps) {
  // The whole context is kept because good takes it, and not just the theme, to find its colour.
  const context = useTheme();
  const { theme } = context;
  const name = getBikeNameObj(vehicle, isLong);
  // In the short form such a vehicle still shows its tracker name; only the shield tells the
  // difference.
  const isFree = vehicle.prod === PRODUCTS.TarvoAO;
  return (
    <View style={styles.names}>
      <Text numberOfLines={1} style={[Typography.l, Typography.bold]}>
        {`${name?.primary} `}
        <Icon
          name={isFree ? 'shield-off' : 'shield-on'}
          size={16}
          color={isFree ? theme.WarningSecondary : good(context)}
        />
      </Text>
      <Text numberOfLines={isLong ? 2 : 1} style={[Typography.m, { color: theme.TextSecondary }]}>
        {name?.secondary ? `${name.secondary} ` : ''}
        {isFree && isLong ? (
          <Text style={{ color: theme.WarningSecondary }}>{getLabel('BUY_TARVO_DEVICE')}</Text>
        ) : (
          <Text style={{ color: theme.Primary }}>
            {isLong ? `${APP_NAME} ${trackerName(vehicle)}` : trackerName(vehicle)}
          </Text>
        )}
      </Text>
    </View>
  );
}

/**
 * Takes the width that is left in the row, which gives long names an edge to be cut at.
 */
const styles = StyleSheet.create({ names: { flex: 1, gap: 4 } });
