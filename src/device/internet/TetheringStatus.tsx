/*
 * Shows what a SharingStatus finds out about one tracker, and lets the user refresh it, switch the
 * pairing or end it. Mounting starts the check, its observable state drives the redraws, and
 * unmounting stops it. The pairing comes separately, from the PairedDevices rows of the store; it
 * tells whose phone is paired and thereby which parts and actions appear. Both actions pass
 * through one question before a callback of the parent takes over, and the parent also hears when
 * the pairing row vanishes.
 */
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { View } from 'react-native';
import { CL } from '../../base/services';
import { platform } from '../../host';
import { AppConfig } from '../../host/config';
import { getLabel } from '../../store';
import { showQuestion } from '../../ui/dialogs';
import { useRows } from '../../ui/hooks';
import { DynamicLabel, Icon, Spinner, Text, Touchable } from '../../ui/kit';
import { TetheringStatus as Picture } from '../../ui/pictures';
import { good, useTheme } from '../../ui/theme';
import { showDeviceSleepModal } from '../relay/deviceSleep';
import { SharingStatus, type Status } from './SharingStatus';
import { StepPage } from './StepPage';
import { statusTexts } from './statusTexts';
import { makeStyles } from './styles';
import type { SharingTracker } from './tracker';
import { UpdatedStatus } from './UpdatedStatus';

const log = (event: 'nb_setup_status' | 'nb_status_switch' | 'nb_status_unpair') =>
  CL.logCustom(CL.analyticsEvents.button_click[event]);

interface ConnectivityProps extends Pick<Status, 'isActive' | 'isPhoneReady'> {
  openSettings: () => void;
}

/** Whether this phone does its part. */
function Connectivity({ isActive, isPhoneReady, openSettings }: ConnectivityProps) {
  const context = useTheme(makeStyles);
  const { theme, styles } = context;
  // For an iPhone isPhoneReady only means that Bluetooth is on, so the tracker's own use of the
  // connection has to serve as proof. With isPhoneReady true and isActive false, Android shows the
  // active text and an iPhone the reminder.
  const isOn = platform.isAndroid ? isPhoneReady : isActive;
  const on = (
    <Text style={[styles.heading, { color: good(context) }]}>{getLabel('ACTIVE_TEXT')}</Text>
  );
  const activate = () => {
    CL.logCustom(CL.analyticsEvents.button_click.nb_status_activate);
    openSettings();
  };
  // Only the Android text can be pressed and leads to the settings; on an iPhone it is a plain
  // reminder and openSettings stays unused.
  const off = platform.isAndroid ? (
    <Touchable onPress={activate} style={styles.linkArea}>
      <Text style={[styles.heading, { color: theme.Warning }]}>{getLabel('BT_DISABLED')}</Text>
    </Touchable>
  ) : (
    <Text style={[styles.heading, { color: theme.WarningSecondary }]}>
      {getLabel('ENSURE_TO_ON')}
    </Text>
  );
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={styles.heading}>
        {getLabel('CONNECTIVITY')}
      </Text>
      <View style={[styles.tile, styles.loneTile]}>
        <Icon
          name={platform.isAndroid ? 'bt-conn' : 'tethering'}
          size={20}
          color={theme.TextSecondary}
        />
        <Text style={styles.tileText}>
          {getLabel(platform.isAndroid ? 'BT_TETHERING' : 'PERSONAL_HOTSPOT')}
        </Text>
        {isOn ? on : off}
      </View>
    </View>
  );
}

const explainSleep = () => {
  CL.logCustom(CL.analyticsEvents.button_click.nb_intro_sleep);
  showDeviceSleepModal();
};

interface TetheringStatusProps {
  tracker: SharingTracker;
  /** The user comes here from another page of the wizard. */
  paired: boolean;
  startSwitching: () => void;
  startUnpairing: () => void;
  /** The pairing has been ended elsewhere. */
  onForgotten: () => void;
}

/** Whether a tracker uses a phone's internet, and whose; from here the pairing is changed or ended. */
export function TetheringStatus(props: TetheringStatusProps) {
  const { tracker, paired, startSwitching, startUnpairing, onForgotten } = props;
  const { theme, themeName, styles } = useTheme(makeStyles);
  // The lazy initialiser keeps one check, with its timers and state, through all redraws. The
  // tracker given at mounting remains the one that is asked.
  const [check] = useState(() => new SharingStatus(tracker));
  // Both functions are handed over detached, so they must work without `this`. The check replaces
  // its state object on a change instead of altering it, which lets React notice the new snapshot.
  const status = useSyncExternalStore(check.state.subscribe, check.state.get);
  const pairing = useRows('PairedDevices', 'did == $0', tracker.did).at(0);
  const isOwn = pairing?.uuid === AppConfig.uuid;
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is asked from the opening on
  useEffect(() => {
    log('nb_setup_status');
    // The function that start() returns becomes the effect's clean-up and ends timers and
    // subscriptions with the page. `paired` arrives there as isFresh, so coming from another page
    // brings a second question after five seconds.
    return check.start(paired);
  }, []);
  const isPaired = !!pairing;
  // Holds the value of the previous run, so that only the step from paired to unpaired is
  // reported. A tracker without a pairing at the opening doesn't trigger onForgotten.
  const wasPaired = useRef(isPaired);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the end of the pairing counts
  useEffect(() => {
    if (wasPaired.current && !isPaired) onForgotten();
    wasPaired.current = isPaired;
  }, [isPaired]);
  // Has to stay below the hooks, which React needs in the same order on each render. The flag
  // falls with the first conclusion and a refresh doesn't raise it, so the page stays in view
  // while the tracker is asked again.
  if (status.isLoading) {
    return (
      <StepPage>
        <Spinner size="large" color={theme.Primary} />
      </StepPage>
    );
  }

  // An empty name gives the dash too, not just a missing pairing.
  const name = pairing?.nm || '-';
  const ask = (
    event: 'nb_status_switch' | 'nb_status_unpair',
    words: { title?: string; text: string },
    onYes: () => void,
  ) => {
    // Logged when the question opens, so the event counts presses and not confirmed changes.
    log(event);
    showQuestion({
      mkey: 'unpairConnection',
      ...words,
      headerStyle: { textAlign: 'center' },
      dismissable: false,
      yes: getLabel('CONTINUE'),
      onYes,
    });
  };
  // Offered only when another phone holds the pairing; its name goes into the text.
  const handleSwitch = () =>
    ask(
      'nb_status_switch',
      {
        title: getLabel('SWITCH_PAIRING_HEADER'),
        text: `${getLabel('SWITCH_PAIRING', name)}\n\n${getLabel('CONTINUE_CONFIRM')}`,
      },
      startSwitching,
    );
  // Offered when this phone is the paired one or the board is connected; another phone without
  // that connection gets the switch alone.
  const handleUnpair = () =>
    ask('nb_status_unpair', { text: getLabel('NET_BOOST_BT_UNPAIR') }, startUnpairing);

  // There is a first text in each case, while the second may be absent. NB_SLEEP_NETWORK is drawn
  // apart, because its text contains a link that opens the explanation of sleep.
  const [first, second] = statusTexts({ ...status, isOwn, isAndroid: platform.isAndroid });
  const { board, isCar } = tracker;
  return (
    <StepPage
      footer={
        <UpdatedStatus
          updatedTs={status.updatedTs}
          isAsking={status.isAsking}
          disabled={status.isLocked}
          onRefresh={check.ask}
        />
      }
    >
      <Picture themeName={themeName} car={isCar} error={!status.isActive} />
      <View accessibilityLiveRegion="polite" style={styles.section}>
        {first === 'NB_SLEEP_NETWORK' ? (
          <DynamicLabel
            name={first}
            trim
            dynamicArr={[getLabel('NB_SLEEP')]}
            dynamicContentProps={{
              accessibilityRole: 'link',
              onPress: explainSleep,
              style: { color: theme.Primary, textDecorationLine: 'underline' },
            }}
            style={styles.strong}
          />
        ) : (
          <Text style={styles.strong}>{getLabel(first)}</Text>
        )}
        {second && <Text style={styles.text}>{getLabel(second)}</Text>}
      </View>
      {isOwn && <Connectivity {...status} openSettings={() => board.moveAndHighlightTethering()} />}
      <View style={styles.section}>
        <Text accessibilityRole="header" style={styles.heading}>
          {getLabel('PAIRED_DEV')}
        </Text>
        <View style={[styles.tile, styles.loneTile]}>
          <Text style={styles.tileText}>{name}</Text>
          {(isOwn || board.btInstance.isConnected) && (
            <Touchable onPress={handleUnpair} style={styles.linkArea}>
              <Text style={styles.link}>{getLabel('UNPAIR')}</Text>
            </Touchable>
          )}
        </View>
      </View>
      {pairing && !isOwn && (
        <Touchable onPress={handleSwitch} style={[styles.row, styles.linkArea]}>
          <Icon name="switch" size={20} color={theme.Primary} />
          <Text style={styles.link}>{getLabel('SWITCH_DEV')}</Text>
        </Touchable>
      )}
    </StepPage>
  );
}
