/*
 * Offers help with the step that the user came from: booking a time on a web page, or calling the
 * helpline. The route's `currStep` is looked up in `STEPS`, and the result feeds the analytics
 * events, the number sent with a booking and the choice of buttons. An unknown or absent step
 * still leaves both ways open, but is neither logged nor numbered.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { GetUrl } from '../../host/address';
import { AppConfig } from '../../host/config';
import { openDialer } from '../../platform';
import { getLabel } from '../../store';
import { ISSUE_TYPE } from '../../store/constants';
import { selectedVehicle } from '../../store/selected';
import { Button, Text } from '../../ui/kit';
import { useNavigation, useParams } from '../../ui/navigation';
import { NeedHelp } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { reachUsDetails, useGoOn } from '../../users';
import { OutlinedButton } from '../OutlinedButton';
import { StepScreen } from '../steps/StepScreen';

/** The steps that one can ask for help with, by the numbers that our staff knows. */
const STEPS = [
  'ScanActivationCode',
  'ConnectWires',
  'MountDevice',
  'BluetoothConnection',
  'EngineCalibration',
  'AngleCalibration',
] as const;

/** Somebody from our team helps with a step: at an agreed time, or at once by phone. */
export function ScheduleInstallation() {
  const { theme, styles } = useTheme(makeStyles);
  const { goBack, navigate } = useNavigation();
  const goOn = useGoOn('ScheduleInstallation');
  const { currStep } = useParams<'ScheduleInstallation'>();
  // The cast lets the lookup take any string or `undefined`. Without a match `place` is -1 and
  // `step` is `undefined`, which the code below tests for.
  const place = (STEPS as readonly (string | undefined)[]).indexOf(currStep);
  const step = STEPS[place];
  useEffect(() => {
    if (step) CL.logCustom(CL.analyticsEvents.button_click[`inapp_${step}`]);
  }, [step]);

  // The booking page gets the step's place counted from 1: 'MountDevice' has index 2 and is sent
  // as 3. A new step in the middle of `STEPS` would shift the numbers behind it. Without a known
  // step the field is `undefined`, not 0.
  const book = () => {
    const vehicle = selectedVehicle();
    navigate('WebWindow', {
      uri: GetUrl(AppConfig.siteUrl, `/book-slot/?tkn=${ISSUE_TYPE.INSTALLATION}_`),
      data: {
        did: vehicle?.did,
        vid: vehicle?.idx,
        issRsdAtInstStep: step && place + 1,
      },
    });
  };
  // The dialer is opened before `goOn` moves the app along.
  const call = () => {
    if (step) CL.logCustom(CL.analyticsEvents.button_click[`inapp_${step}_call`]);
    openDialer(reachUsDetails().helplineNumber);
    goOn();
  };
  return (
    <StepScreen title={getLabel('NEED_HELP')} onBack={goBack}>
      <View style={styles.content}>
        <NeedHelp
          colorPrimary={theme.Primary}
          colorSecondary={theme.VectorSecondary}
          background={theme.CardTertiary}
          border={theme.TextPrimary}
        />
        <Text accessibilityRole="header" style={styles.text}>
          {getLabel('GET_ON_CALL')}
        </Text>
      </View>
      {/* Without a tracker there is nothing yet to come for. */}
      {step !== 'ScanActivationCode' && (
        <Button title={getLabel('SCHED_INST')} onPress={book} style={styles.button} />
      )}
      <OutlinedButton title={getLabel('CALL_US')} icon="phone" onPress={call} />
    </StepScreen>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24 },
    text: { ...Typography.l, ...Typography.bold, textAlign: 'center', color: theme.TextPrimary },
    button: { height: 48 },
  });
