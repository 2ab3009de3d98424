import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { Button, Spinner, Text } from '../../ui/kit';
import { BluetoothBike, BluetoothCar, BTConnected } from '../../ui/pictures';
import { useTheme } from '../../ui/theme';
import type { LinkState } from '../link/useLink';
import { StepPage } from './StepPage';
import { makeStyles, usePictureSize } from './styles';

/** What the button says, by how the link is. */
const NB_BT_STATUS = {
  connect: 'NB_CONNECT',
  connecting: 'LINK_CONNECTING',
  connected: 'CONTINUE',
  retry: 'RETRY',
} as const;

const STATUS: Readonly<Record<LinkState, keyof typeof NB_BT_STATUS>> = {
  closed: 'connect',
  asking: 'connecting',
  connecting: 'connecting',
  retrying: 'connecting',
  open: 'connected',
  lost: 'retry',
  failed: 'retry',
};

interface ConnectBTProps {
  isCar: boolean;
  isUnpairing: boolean;
  link: LinkState;
  connectBt: () => void;
  /** Ends once the next page can come, or when it can't. */
  onContinue: () => Promise<void>;
}

/** Connects the phone with the tracker. */
export function ConnectBT({ isCar, isUnpairing, link, connectBt, onContinue }: ConnectBTProps) {
  const { theme, themeName, styles } = useTheme(makeStyles);
  const size = usePictureSize();
  const [isBusy, setBusy] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is logged once
  useEffect(() => {
    const { nb_unpair_connBt, nb_setup_connBt } = CL.analyticsEvents.button_click;
    CL.logCustom(isUnpairing ? nb_unpair_connBt : nb_setup_connBt);
  }, []);
  const status = STATUS[link];
  const isConnected = status === 'connected';
  const isUnderWay = isConnected || status === 'connecting';
  const goOn = async () => {
    setBusy(true);
    await onContinue();
    setBusy(false);
  };
  const Vehicle = isCar ? BluetoothCar : BluetoothBike;
  const isWaiting = isBusy || status === 'connecting';
  return (
    <StepPage
      title={getLabel('CONN_BT')}
      footer={
        <Button
          title={getLabel(NB_BT_STATUS[status])}
          disabled={isWaiting}
          prefix={isWaiting && <Spinner size="small" color={theme.TextSecondary} />}
          style={styles.busy}
          onPress={isConnected ? goOn : connectBt}
        />
      }
    >
      {isUnderWay ? (
        <View style={[styles.slide, styles.sign, { height: size.height }]}>
          <BTConnected complete={isConnected} theme={themeName} />
        </View>
      ) : (
        <Vehicle {...size} />
      )}
      {isConnected && <Text style={styles.strong}>{getLabel('BT_CONNECTED')}</Text>}
      <Text style={styles.text}>{getLabel(isUnderWay ? 'BT_STABLE' : 'NET_BOOST_CONNECT')}</Text>
    </StepPage>
  );
}
