import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EVENT_TYPES, useEvents } from '../../base/bus';
import { EE, MC, WS } from '../../base/services';
import { NativeBL, platform } from '../../host';
import { getLabel, Realm } from '../../store';
import { closeDialog, showQuestion } from '../../ui/dialogs';
import { Button, Shine, SimpleList, Spinner, Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { BluetoothNetwork } from '../BluetoothNetwork';
import { getProtocols } from '../boards/getProtocols';

const QUESTION = 'closeRemoteSupport';

const POINTS = [
  'REMOTE_ACCESS_DESC_1',
  'REMOTE_ACCESS_DESC_2',
  'REMOTE_ACCESS_DESC_3',
  'REMOTE_ACCESS_DESC_4',
  'REMOTE_ACCESS_DESC_5',
] as const;

interface RemoteSupportProps {
  did: number;
  modalKey: string;
}

/** Runs from side to side for as long as it takes. */
function Busy() {
  const { theme, styles } = useTheme(makeStyles);
  const { width } = useWindowDimensions();
  if (!platform.isAndroid) return <Spinner size="small" color={theme.Primary} />;
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel={getLabel('LOADING')}
      style={styles.bar}
    >
      <Shine from={-RUNNER} to={width} duration={1600} tilt="0deg" style={styles.runner} />
    </View>
  );
}

/** Stays open while our staff works on a tracker through this phone. */
export function RemoteSupport({ did, modalKey }: RemoteSupportProps) {
  const { styles } = useTheme(makeStyles);
  const { top, bottom } = useSafeAreaInsets();
  const [board] = useState(() => getProtocols(Realm.objectForPrimaryKey('Device', did)));
  const [isStopped, setStopped] = useState(false);
  const wasInterrupted = useRef(false);

  const end = () => {
    // The next time the user is asked again.
    EE.emitEvent(EVENT_TYPES.DENY_RS);
    MC.close(modalKey);
  };
  useEvents({
    WS_ONLINE_STATE(isOnline) {
      if (!isOnline) wasInterrupted.current = true;
      else if (wasInterrupted.current) end();
    },
    STOP_RS: () => setStopped(true),
  });
  // The reason can be read while the overlay fades.
  useEffect(() => {
    if (isStopped) MC.close(modalKey);
  }, [isStopped, modalKey]);

  useEffect(() => {
    const { instance } = BluetoothNetwork;
    instance.startPinging({
      deviceId: board?.device.idx ?? null,
      address: board?.btInstance.address,
    });
    NativeBL.addScreenOnFlag();
    return () => {
      board?.disconnectBt();
      if (board) WS.sendJson('stopRS', { did: board.device.idx });
      instance.stopPinging();
      NativeBL.clearScreenOnFlag();
      closeDialog(QUESTION);
    };
  }, [board]);

  const ask = () =>
    showQuestion({ mkey: QUESTION, title: getLabel('END_REMOTE_SUPPORT'), onYes: end });
  const points = POINTS.map((point) => ({ text: getLabel(point) }));
  return (
    <View style={[styles.page, { paddingTop: top + 24, paddingBottom: bottom + 16 }]}>
      {board && !isStopped ? (
        <ScrollView contentContainerStyle={styles.content}>
          <Busy />
          <Text accessibilityRole="header" style={styles.title}>
            {getLabel('REMOTE_ACCESS_HEAD')}
          </Text>
          <SimpleList config={{ type: 'ul', itemStyle: styles.point, items: points }} />
        </ScrollView>
      ) : (
        <Text accessibilityLiveRegion="polite" style={[styles.title, styles.content]}>
          {getLabel(board ? 'REMOTE_SUPPORT_STOPPED' : 'REMOTE_SUPPORT_NO_DEVICE')}
        </Text>
      )}
      <Button title={getLabel('END_REMOTE_SUPPORT_BUTTON')} onPress={ask} />
    </View>
  );
}

const RUNNER = 120;

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1, gap: 16, paddingHorizontal: 16, backgroundColor: theme.CardTertiary },
    content: { flexGrow: 1, gap: 20 },
    bar: { height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: theme.Tertiary },
    runner: { width: RUNNER, height: 4, borderRadius: 2, backgroundColor: theme.Primary },
    title: { ...Typography.l, ...Typography.bold, color: theme.TextPrimary },
    point: { ...Typography.s, marginBottom: 20 },
  });
