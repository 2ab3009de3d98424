/*
 * Leads the user through two recordings of the engine's voltage, first running and then at rest.
 * `useEngine` owns the phase and the latest guide from the tracker; `EngineCalib` derives the
 * heading, the button and the content from them, and its `press` table moves the phase on. One
 * confirmation state serves both `turnOn` and `turnOff`, so it is cleared whenever a recording
 * starts. A page opened with `jumped` starts at the last phase and counts as done.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getProtocols } from '../../device';
import { getLabel, Realm } from '../../store';
import { selectedVehicle } from '../../store/selected';
import { Icon, Spinner, Text } from '../../ui/kit';
import { useNavigation, useParams } from '../../ui/navigation';
import { EngineOff, EngineOn } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { useLostLink } from '../link/useLostLink';
import { Confirmation } from '../steps/Confirmation';
import { StepScreen } from '../steps/StepScreen';
import { useStep } from '../steps/useStep';
import { CircularProgress } from './CircularProgress';
import { messageOf } from './messages';
import { type Phase, useEngine } from './useEngine';

type Guide = ReturnType<typeof useEngine>['guide'];

/** What our staff wants to see of a tracker that is being tried out. */
function Readings({ status, reading }: Guide) {
  // Values that have not arrived print as nothing, as in `ADCV= IGNL= IGNB=`, so the layout stays
  // the same.
  const lines = [
    `ADCV=${reading?.ADCV ?? ''} IGNL=${reading?.IGNL ?? ''} IGNB=${reading?.IGNB ?? ''}`,
    `dataCount=${status?.dataCount ?? ''} engineOffPercent=${status?.engineOffPercent ?? ''} engineOnPercent=${status?.engineOnPercent ?? ''}`,
  ];
  // The text can serve as key because the two lines begin differently, even while their values are
  // missing.
  return lines.map((line) => (
    <Text key={line} style={[Typography.xs, styles.centered]}>
      {line}
    </Text>
  ));
}

interface RecordingProps {
  wanted: 'on' | 'off';
  percent: number;
  isDone: boolean;
  hasFailed: boolean;
  guide: Guide;
}

function Recording({ wanted, percent, isDone, hasFailed, guide }: RecordingProps) {
  const { theme, styles: own } = useTheme(makeStyles);
  // For the engine at rest, full is not yet done: the percentage can reach 100 before the
  // tracker's result has been confirmed, and the spinner fills that gap.
  const isFull = percent >= 100;
  // A failure outranks a finished recording. While neither holds this is false, and `messageOf`
  // supplies the lines.
  const end = hasFailed ? 'ENG_CALIB_FAILED' : isDone && 'ENG_RECORDED';
  const lines = end ? [getLabel(end)] : messageOf(wanted, guide);
  return (
    <>
      <CircularProgress percentage={percent}>
        {isFull ? (
          <Icon name="tick" size={56} color={theme.SuccessSecondary} />
        ) : (
          <Text style={own.word}>{wanted === 'on' ? 'ON' : 'OFF'}</Text>
        )}
      </CircularProgress>
      <View accessibilityLiveRegion="polite">
        {lines.map((line) => (
          <Text key={line} style={own.text}>
            {line}
          </Text>
        ))}
      </View>
      <Text style={own.percent}>{`${percent}%`}</Text>
      {isFull && !end && (
        <View style={styles.rest}>
          <Text style={own.text}>{getLabel('COLL_REMAINING')}</Text>
          <Spinner size={16} color={theme.Primary} />
        </View>
      )}
    </>
  );
}

/** The tracker learns how the engine sounds to it, running and at rest. */
export function EngineCalib() {
  const { theme, styles: own } = useTheme(makeStyles);
  const { goBack } = useNavigation();
  const { jumped = false } = useParams<'EngineCalib'>();
  // Read once, as a plain copy, so that later changes to the stored device do not reach this page.
  const [device] = useState(() =>
    Realm.objectForPrimaryKey('Device', selectedVehicle()?.did)?.toJSON(),
  );
  // The board has to stay the same object while the page is open: `useEngine` stops the
  // calibration when it gets another one.
  const [board] = useState(() => getProtocols(device));
  const engine = useEngine(board, jumped);
  const { phase, guide, isLost, hasFailed, isDone } = engine;
  const [isConfirmed, setConfirmed] = useState(false);
  const { finish, lead } = useStep('EngineCalib');
  const tellLost = useLostLink({ from: 'EngineCalib', isDone, onLeave: engine.giveUp });

  const log = (event: 'reached_EngineCalibration_ON' | 'reached_EngineCalibration_OFF') =>
    CL.logCustom(CL.analyticsEvents.button_click[event], { vehType: selectedVehicle()?.typ });
  // The ref keeps the function of the first render, so the event is logged on mount and not again
  // on later renders.
  const begin = useRef(() => log('reached_EngineCalibration_ON'));
  useEffect(() => begin.current(), []);
  // Holds the newest `tellLost`, so that the effect below depends on `isLost` alone and does not
  // tell the same loss again after a render.
  const tell = useRef(tellLost);
  tell.current = tellLost;
  useEffect(() => {
    if (isLost) tell.current();
  }, [isLost]);

  // Once done, both rings are full whatever the guide says, which a jumped page needs as it has
  // started no calibration. Without a status they stand at 0.
  const onPercent = isDone ? 100 : (guide.status?.engineOnPercent ?? 0);
  const offPercent = isDone ? 100 : (guide.status?.engineOffPercent ?? 0);
  const isOnRecorded = onPercent >= 100;
  const press: Record<Phase, () => unknown> = {
    // The tick is cleared first, or it would still be set in `turnOff` and unlock that button
    // before the user has stopped the engine.
    turnOn() {
      setConfirmed(false);
      engine.record('recordOn');
      if (!board?.btInstance.isConnected) tellLost();
    },
    // Nothing is sent to the tracker here: only the phase changes, and the second recording starts
    // with the next press.
    recordOn() {
      log('reached_EngineCalibration_OFF');
      engine.turnOff();
    },
    turnOff() {
      setConfirmed(false);
      engine.record('recordOff');
    },
    recordOff: () =>
      finish((next) => {
        // The Bluetooth link is given up only when the installation is through; for another next
        // step it stays as it is.
        if (next === 'DeviceInstalled') board?.disconnectBt();
        lead(next);
      }),
  };
  // The last phase waits for `isDone` and not for 100 percent, since the result has to come from
  // the tracker twice before it counts.
  const canGoOn = {
    turnOn: isConfirmed,
    recordOn: isOnRecorded,
    turnOff: isConfirmed,
    recordOff: isDone,
  };
  // Locked from the first recording until the end, but released early once the second one is full:
  // at 60 percent it is locked, at 100 it is not, even if `isDone` is still to come.
  const isLocked = phase !== 'turnOn' && !isDone && !(phase === 'recordOff' && offPercent >= 100);
  const isRecording = phase === 'recordOn' || phase === 'recordOff';
  const outcome = { hasFailed, guide };
  const isAboutOn = phase === 'turnOn' || phase === 'recordOn';
  const wish = isAboutOn ? 'TURN_ENG_ON' : 'ENGINE_OFF_WAIT';
  // After a failure the button runs `engine.begin` instead of the phase's own action, which leads
  // back to `turnOn` with a fresh guide.
  return (
    <StepScreen
      speech={isRecording ? undefined : isAboutOn ? 'ENG_ON_SETUP' : 'ENG_OFF_SETUP'}
      step="EngineCalib"
      jumped={jumped}
      isLocked={isLocked}
      isUnderWay={isRecording && !jumped}
      heading={{
        icon: 'engine',
        text: getLabel(isAboutOn ? 'ENG_ON_HEADING' : 'ENG_OFF_HEADING'),
      }}
      button={
        hasFailed
          ? { title: getLabel('RETRY'), onPress: engine.begin }
          : { disabled: !canGoOn[phase], onPress: press[phase] }
      }
      help="EngineCalibration"
      onBack={goBack}
    >
      {device?.unmap && guide.reading && <Readings {...guide} />}
      <View style={styles.content}>
        {phase === 'turnOn' && (
          <EngineOn colorPrimary={theme.Primary} bounds={theme.ConstantLightGrey} />
        )}
        {phase === 'turnOff' && <EngineOff />}
        {!isRecording && (
          <Text style={own.text}>{getLabel(hasFailed ? 'ENG_CALIB_FAILED' : wish)}</Text>
        )}
        {phase === 'recordOn' && (
          <Recording wanted="on" percent={onPercent} isDone={isOnRecorded} {...outcome} />
        )}
        {phase === 'recordOff' && (
          <Recording wanted="off" percent={offPercent} isDone={isDone} {...outcome} />
        )}
      </View>
      {!isRecording && !hasFailed && (
        <Confirmation
          text={getLabel(isAboutOn ? 'ENG_ON_CONF' : 'ENG_OFF_CONF')}
          checked={isConfirmed}
          onChange={setConfirmed}
        />
      )}
    </StepScreen>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  centered: { textAlign: 'center' },
  rest: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    text: { ...Typography.l, textAlign: 'center', color: theme.TextPrimary },
    word: { ...Typography.xxl, ...Typography.bold, color: theme.TextPrimary },
    percent: { ...Typography.xl, ...Typography.bold, color: theme.TextPrimary },
  });
