import { HARNESS_TYPE } from '../../store/constants';
import { getLabel } from '../../store/labels';
import { Realm } from '../../store/Realm';
import { checkTarvoDevice, checkTarvoNimbo, checkTarvoWisp } from '../../store/trackers';
import { Typography, useTheme } from '../theme';
import { Icon } from './Icon';
import { Text } from './Text';

/** The product id of the SIM tracker's 4G variant. */
const PID_4G = -3;

const MODELS = [
  [checkTarvoWisp, 'Wisp'],
  [checkTarvoNimbo, 'Nimbo'],
  [checkTarvoDevice, 'Brask'],
] as const;

function modelOf(vid: number): string {
  const device = Realm.objects('Device').filtered('vid == $0', vid).at(0);
  const hardware = MODELS.find(([isIt]) => isIt(vid))?.[1] ?? '';
  const model = device?.wiredConf === HARNESS_TYPE.OBD ? 'OBD' : hardware;
  return device?.pid === PID_4G ? `${model} 4G` : model;
}

export interface ProductLabelProps {
  vehicle: { idx: number; did?: number | null };
}

/** The model of a vehicle's tracker, or that it has none yet. */
export function ProductLabel({ vehicle }: ProductLabelProps) {
  const { theme } = useTheme();
  const look = [Typography.xs, Typography.bold];
  if (vehicle.did)
    return <Text style={[look, { color: theme.Primary }]}>{modelOf(vehicle.idx)}</Text>;
  return (
    <Text style={[look, { color: theme.WarningSecondary }]}>
      <Icon name="shield-off" size={14} color={theme.WarningSecondary} />
      {` ${getLabel('BUY_TARVO_DEVICE')} `}
    </Text>
  );
}
