import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { showToast } from '../../host';
import { getLabel, Realm } from '../../store';
import { showDialog, showQuestion } from '../../ui/dialogs';
import { Icon, ModalHeader, ProgressBar, Text } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { useBackKey } from '../../ui/overlay';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { useLink } from '../link/useLink';
import { AvailableDevices } from './AvailableDevices';
import { ConnectBT } from './ConnectBT';
import { EngineOn } from './EngineOn';
import { InitScreen } from './InitScreen';
import { NB_SCREEN_STEPS, NB_SCREENS, NB_TOTAL_STEPS, type Screen } from './screens';
import { TetheringStatus } from './TetheringStatus';
import { TurnOnTethering } from './TurnOnTethering';
import { type SharingTracker, selectedTracker } from './tracker';
import { UnpairDevice } from './UnpairDevice';
import { freeTracker, unpair } from './unpair';

const {
  initScreen,
  engineOnStep,
  connectBtStep,
  turnOnTetherStep,
  availableDevicesStep,
  connectedStep,
  unpairScreen,
} = NB_SCREENS;

interface HeaderProps {
  step?: number;
  totalSteps: number;
  onBack: () => void;
}

function Header({ step, totalSteps, onBack }: HeaderProps) {
  const { theme, styles } = useTheme(makeStyles);
  const title = (
    <View style={styles.title}>
      <Icon name="4g" size={20} color={theme.Primary} />
      <Text accessibilityRole="header" style={[Typography.l, Typography.bold]}>
        {getLabel('NETWORK_BOOSTER')}
      </Text>
    </View>
  );
  const isUnpairing = totalSteps === NB_TOTAL_STEPS.unpair;
  return (
    <View style={styles.header}>
      <ModalHeader title={title} onBackPress={onBack} />
      {step && (
        <View style={styles.steps}>
          <View style={styles.progress}>
            <Text style={styles.subtitle}>
              {getLabel(isUnpairing ? 'NET_BOOST_UNPAIR' : 'NET_BOOST_ACT')}
            </Text>
            <Text style={styles.step}>{getLabel('STEP_X', `${step}/${totalSteps}`)}</Text>
          </View>
          <ProgressBar progress={step / (totalSteps + 1)} />
        </View>
      )}
    </View>
  );
}

const firstScreen = ({ did }: SharingTracker): Screen =>
  Realm.objects('PairedDevices').filtered('did == $0', did).length ? connectedStep : initScreen;

function Wizard({ tracker }: { tracker: SharingTracker }) {
  const { styles } = useTheme(makeStyles);
  const { goBack, navigate } = useNavigation();
  const [screen, setScreen] = useState(() => firstScreen(tracker));
  const [totalSteps, setTotalSteps] = useState<number>(NB_TOTAL_STEPS.setup);
  const [paired, setPaired] = useState(false);
  const isUnpairing = totalSteps === NB_TOTAL_STEPS.unpair;
  const step = NB_SCREEN_STEPS[screen];

  const goTo = (next: Screen) => {
    setScreen(next);
    setPaired(true);
  };
  const begin = (steps: number) => {
    setTotalSteps(steps);
    goTo(engineOnStep);
  };
  const link = useLink(tracker.board, {
    onReport(news) {
      if (screen !== availableDevicesStep || (news !== 'failed' && news !== 'lost')) return;
      showDialog({
        title: getLabel('BT_DISCONNECTED'),
        body: { text: getLabel('NET_BOOST_BT') },
        dismissable: false,
        backPressNoDismiss: true,
        canWait: true,
        butConfig: {
          mkey: 'btDisconnected',
          buttons: [
            { title: getLabel('CONN_BT'), positive: true, onPress: () => goTo(engineOnStep) },
          ],
        },
      });
    },
  });

  const exit = () => {
    link.disconnect();
    goBack();
  };
  const handleBackPress = () => {
    if (!step) return link.state === 'open' ? exit() : goBack();
    showQuestion({
      mkey: 'tetheringLeave',
      text: getLabel('NET_BOOST_EXIT'),
      no: getLabel('STAY_OPTION'),
      yes: getLabel('EXIT'),
      onYes: exit,
    });
  };
  useBackKey(() => {
    handleBackPress();
    return true;
  });

  const afterConnection = async () => {
    if (isUnpairing) goTo(unpairScreen);
    else if (await freeTracker(tracker)) goTo(turnOnTetherStep);
  };
  const finish = () => {
    goTo(connectedStep);
    link.disconnect();
  };
  const endPairing = async () => {
    if (!(await unpair(tracker))) return;
    showToast(getLabel('DEVICE_UNPAIRED'));
    exit();
  };

  const { board, isCar } = tracker;
  const kind = { isCar, isUnpairing };
  const pages: Readonly<Record<Screen, () => React.JSX.Element>> = {
    [initScreen]: () => (
      <InitScreen onContinue={() => begin(NB_TOTAL_STEPS.setup)} navigateTo={navigate} />
    ),
    [engineOnStep]: () => <EngineOn {...kind} onContinue={() => goTo(connectBtStep)} />,
    [connectBtStep]: () => (
      <ConnectBT
        {...kind}
        link={link.state}
        connectBt={link.connect}
        onContinue={afterConnection}
      />
    ),
    [turnOnTetherStep]: () => (
      <TurnOnTethering board={board} onContinue={() => goTo(availableDevicesStep)} />
    ),
    [availableDevicesStep]: () => <AvailableDevices tracker={tracker} onContinue={finish} />,
    [connectedStep]: () => (
      <TetheringStatus
        tracker={tracker}
        paired={paired}
        startSwitching={() => begin(NB_TOTAL_STEPS.setup)}
        startUnpairing={() => begin(NB_TOTAL_STEPS.unpair)}
        onForgotten={() => goTo(initScreen)}
      />
    ),
    [unpairScreen]: () => (
      <UnpairDevice onCancel={() => goTo(connectedStep)} unpairDevice={endPairing} />
    ),
  };
  return (
    <View style={styles.page}>
      <Header step={step} totalSteps={totalSteps} onBack={handleBackPress} />
      <View style={step ? styles.behind : styles.content}>
        <View style={step ? styles.card : styles.content}>{pages[screen]()}</View>
      </View>
    </View>
  );
}

/** Lets a tracker use the internet of the phone, which helps where its own network is weak. */
export function InternetSharing() {
  const [tracker] = useState(selectedTracker);
  const { goBack } = useNavigation();
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is decided once, at the opening
  useEffect(() => {
    if (!tracker) goBack();
  }, []);
  return tracker ? <Wizard tracker={tracker} /> : null;
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: theme.BackgroundSecondary },
    header: { backgroundColor: theme.HeaderBackground },
    title: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    steps: { gap: 10, paddingHorizontal: 16, paddingBottom: 16 },
    progress: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
    subtitle: { ...Typography.m, flexShrink: 1 },
    step: { ...Typography.m, flexShrink: 0, color: theme.TextSecondary },
    content: { flex: 1 },
    behind: { flex: 1, backgroundColor: theme.HeaderBackground },
    card: {
      flex: 1,
      overflow: 'hidden',
      borderTopLeftRadius: 20,
      borderTopRightRadius: 20,
      backgroundColor: theme.CardTertiary,
    },
  });
