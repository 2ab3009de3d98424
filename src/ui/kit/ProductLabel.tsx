/*
 * Writes one small bold line for a vehicle: the name of its tracker in the primary colour, or an
 * icon with an invitation to buy a device in a warning colour.
 */
import { getLabel } from '../../store/labels';
import { trackerName } from '../../texts/vehicleNames';
import { Typography, useTheme } from '../theme';
import { Icon } from './Icon';
import { Text } from './Text';

interface ProductLabelProps {
  vehicle: { idx: number; did?: number | null };
}

/** The model of a vehicle's tracker, or that it has none yet. */
export function ProductLabel({ vehicle }: ProductLabelProps) {
  const { theme } = useTheme();
  const look = [Typography.xs, Typography.bold];
  // A did of null, undefined or 0 counts as no tracker.
  if (vehicle.did)
    return <Text style={[look, { color: theme.Primary }]}>{trackerName(vehicle)}</Text>;
  return (
    <Text style={[look, { color: theme.WarningSecondary }]}>
      <Icon name="shield-off" size={14} color={theme.WarningSecondary} />
      {` ${getLabel('BUY_TARVO_DEVICE')} `}
    </Text>
  );
}
