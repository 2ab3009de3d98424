/*
 * Draws the switch for falls and keeps it in step with what the phone reports. Turning it on takes
 * three steps, each begun by the outcome of the one before: location, the sensors, and then
 * `watch`, which needs a selected vehicle with enough contacts. Turning it off goes through a
 * question. A tap does not move the switch; only an FD_STATUS event sets `isRunning`, which is why
 * both `watch` and `end` finish by asking for the status.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEvents } from '../../../base/bus';
import { CL } from '../../../base/services';
import { EB } from '../../../host';
import { unwatchPhone, watchPhoneFor } from '../../../platform/phonePositions';
import { getLabel, Realm } from '../../../store';
import { FALL_FEATURE_PREF, REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { selectedVehicle } from '../../../store/selected';
import { showQuestion } from '../../../ui/dialogs';
import { Spinner, Switch, Text } from '../../../ui/kit';
import { useNavigation } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { getCheckInstance } from './CommonChecks';
import { wantsFallDetection, watchForFalls } from './watchForFalls';

const PREFERENCE = REALM_KEY_VALUE_KEYS.FALL_PREF;
const LEAST_CONTACTS = 2;

/**
 * A preference that was never stored is null, which differs from both values and so gets written.
 */
function prefer(isOn: boolean): void {
  if (Realm.getValueFromKeyValue(PREFERENCE) !== isOn) Realm.setKeyValue(PREFERENCE, isOn);
}

/** Has the phone watch for falls while its owner rides. */
export function FallDetection() {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  /** As the phone says; nothing until it has. */
  const [isRunning, setRunning] = useState<boolean>();
  // Holds back further questions until FD_STATUS answers the first, for instance when
  // APP_CONTAINER_MOUNTED follows soon after mounting.
  const isAsked = useRef(false);
  /** The phone has just been told to watch; its next answer is about that. */
  const isBegun = useRef(false);

  const ask = () => {
    if (isAsked.current) return;
    isAsked.current = true;
    EB.sendMessage({ action: 'getFdStatus' });
  };

  // Does not lead to `watch` directly: the sensors answer later, through the listener that the
  // effect below adds.
  const begin = () => getCheckInstance().enableLoc((isUsable) => isUsable && checkSensors());
  const checkSensors = () => getCheckInstance().checkSensors();
  const watch = (areUsable: boolean) => {
    const vid = selectedVehicle()?.idx;
    if (!areUsable || vid === undefined) return;
    // With one contact the user is asked to add more, and nothing is started or stored. The switch
    // has to be turned on again afterwards.
    if (Realm.objects('EmergencyContact').filtered('vid == $0', vid).length < LEAST_CONTACTS) {
      showQuestion({
        mkey: 'fallFeatureEC',
        title: getLabel('ADD_EMERGENCY_CONTACT'),
        text: getLabel('FF_EC_CHECK'),
        dismissable: false,
        yes: getLabel('ADD_NOW'),
        onYes: () => navigate('EditVehicle', { selVeh: vid }),
      });
      return;
    }
    watchForFalls(vid);
    CL.logCustom('startedFD');
    prefer(FALL_FEATURE_PREF.ON);
    // Set before the answer can come. If the phone still said off, the stored wish would otherwise
    // start the checks all over again.
    isBegun.current = true;
    ask();
  };
  const end = () => {
    EB.sendMessage({ action: 'stopFd' });
    unwatchPhone('falls');
    CL.logCustom('stoppedFD');
    // Stored before the status is asked for, so the answer off does not count as a watch that
    // should be resumed.
    prefer(FALL_FEATURE_PREF.OFF);
    ask();
  };
  const askToEnd = () =>
    showQuestion({
      mkey: 'FF_OFF',
      title: getLabel('NOTE_LABEL'),
      text: getLabel('FF_TURN_OF_PROMPT'),
      dismissable: false,
      onYes: end,
    });

  useEvents({
    APP_CONTAINER_MOUNTED: ask,
    REFRESH_FD_STATUS: ask,
    FALL_PREF_CHANGED: prefer,
    FD_STATUS(isOn) {
      // Read and then cleared, so it covers one answer only; a later report is taken as the
      // phone's own news.
      const hasBegun = isBegun.current;
      isAsked.current = false;
      isBegun.current = false;
      setRunning(isOn);
      // The phone has gone on watching while the application was closed.
      if (isOn && !hasBegun) watchPhoneFor('falls');
      // It can't notice a fall on the road without knowing where that is.
      if (isOn) getCheckInstance().enableLoc((isUsable) => !isUsable && askToEnd());
      else if (wantsFallDetection() && !hasBegun) begin();
    },
  });
  // The listener is added once, but `watch` is made anew in each render. Through this ref the
  // listener calls the newest one.
  const latest = useRef(watch);
  latest.current = watch;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each card
  useEffect(() => {
    // Kept for the cleanup, which must remove the listener from the same checks even if new ones
    // have taken their place since.
    const checks = getCheckInstance();
    const listener = (areUsable: boolean) => latest.current(areUsable);
    checks.addActionListner(checks.actions.senCheckRes, listener);
    if (Realm.getValueFromKeyValue(PREFERENCE) === null) prefer(FALL_FEATURE_PREF.OFF);
    EB.sendMessage({ action: 'cancelAppKillNotif' });
    ask();
    return () => checks.removeActionListener(checks.actions.senCheckRes, listener);
  }, []);

  // Until the first answer a switch could only guess its position.
  if (isRunning === undefined) return <Spinner size="large" color={theme.Primary} />;
  return (
    <View style={styles.row}>
      <Text style={styles.title}>{getLabel('FALL_DETECT_HEADING')}</Text>
      <Switch
        accessibilityLabel={getLabel('FALL_DETECT_HEADING')}
        value={isRunning}
        onValueChange={(isOn) => (isOn ? begin() : askToEnd())}
        trackColor={{ true: theme.Tertiary, false: theme.TextSecondary }}
        thumbColor={isRunning ? theme.Primary : theme.DisabledButton}
      />
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      minHeight: 48,
      padding: 12,
      backgroundColor: theme.CardTertiary,
    },
    title: { ...Typography.l, ...Typography.bold },
  });
