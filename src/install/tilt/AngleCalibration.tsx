/*
 * Guides the user through teaching the tracker its upright position. The page first asks for a
 * confirmation that the vehicle is on its main stand, which unlocks the button. The same button
 * then starts the run and, once that is done, ends the step. `useTilt` holds the phase that
 * decides what is shown, while `useLostLink` is called when the connection ends or a run gets
 * stuck. A page that was jumped to begins in the finished state and needs no new run.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { CL } from '../../base/services';
import { getProtocols } from '../../device';
import { getLabel, Realm } from '../../store';
import { selectedVehicle } from '../../store/selected';
import { Text } from '../../ui/kit';
import { useNavigation, useParams } from '../../ui/navigation';
import { AngleCalib, BikeIllustration, Calibrating } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Devices } from '../../vehicles';
import { useLostLink } from '../link/useLostLink';
import { Confirmation } from '../steps/Confirmation';
import { StepScreen } from '../steps/StepScreen';
import { useStep } from '../steps/useStep';
import { useTilt } from './useTilt';

/** A run takes a little more than 11 seconds; after this time, in ms, it is stuck. */
const PATIENCE = 15_000;

/** The tracker of a two-wheeler learns how upright is, so that it notices a fall. */
export function AngleCalibration() {
  const { theme, styles } = useTheme(makeStyles);
  const { height } = useWindowDimensions();
  const { goBack } = useNavigation();
  const { jumped = false } = useParams<'AngleCalib'>();
  // Read once, as a plain copy, so the device and the board made from it stay the same for as long
  // as the page is mounted.
  const [device] = useState(() =>
    Realm.objectForPrimaryKey('Device', selectedVehicle()?.did)?.toJSON(),
  );
  const [board] = useState(() => getProtocols(device));
  const { phase, percent, start, giveUp } = useTilt(board, jumped);
  const isDone = phase === 'done';
  const isRunning = phase === 'running';
  const [isOnStand, setOnStand] = useState(jumped);
  const { finish, lead } = useStep('AngleCalib');
  const tellLost = useLostLink({ from: 'AngleCalib', isDone, onLeave: giveUp });
  const tell = useRef(tellLost);
  // Renewed on each render, so that the timer below calls the latest function although its effect
  // depends on the phase alone.
  tell.current = tellLost;

  useEffect(() => CL.logCustom(CL.analyticsEvents.button_click.reached_AngleCalibration), []);
  useEffect(() => {
    if (phase === 'lost') tell.current();
    if (phase !== 'running') return;
    // The time counts from the start of the run, and progress doesn't extend it: a run that stands
    // at 90% after 15 seconds is reported as stuck too. Leaving the phase clears the timer.
    const timer = setTimeout(() => tell.current('stuck'), PATIENCE);
    return () => clearTimeout(timer);
  }, [phase]);
  const did = device?.idx;
  useEffect(() => {
    if (!isDone) return;
    // The tracker may report by itself that it is calibrated, before the user has ticked anything.
    // Without this the button would stay disabled on a finished page.
    setOnStand(true);
    if (did) Devices.instance.setClbdInRealm(did, true, true);
  }, [isDone, did]);

  const press = () => {
    if (!isDone) {
      start();
      // Without a board `start` does nothing, and the missing connection also counts as lost, so
      // the press still gets an answer.
      if (!board?.btInstance.isConnected) tellLost();
      return undefined;
    }
    return finish((next) => {
      // `finish` calls this only when the stage needs no recording or has been noted, and the page
      // still shows the same vehicle. After a refusal the link therefore stays up for another try.
      board?.disconnectBt();
      lead(next);
    });
  };
  return (
    <StepScreen
      speech="SETUP_ACCIDENT_ALERT"
      step="AngleCalib"
      jumped={jumped}
      isLocked={isRunning}
      heading={{ icon: 'acci-alert', text: getLabel('SETUP_ACCI_HEADING') }}
      button={{ disabled: !isOnStand || isRunning, onPress: press }}
      help="AngleCalibration"
      onBack={goBack}
    >
      {isRunning || isDone ? (
        <View accessibilityLiveRegion="polite" style={styles.content}>
          <Text style={styles.text}>{getLabel('KEEP_VEH_STRT')}</Text>
          {isRunning ? (
            <Calibrating />
          ) : (
            <AngleCalib
              circumference={theme.SuccessSecondary}
              background={theme.StatusBackground}
              bikeIcon={theme.TextBackground}
              Primary={theme.Primary}
              style={styles.picture}
            />
          )}
          <Text style={styles.text}>{getLabel(isDone ? 'ENG_RECORDED' : 'SET_ACCI')}</Text>
          <Text style={styles.percent}>{`${percent}%`}</Text>
        </View>
      ) : (
        <>
          <View style={styles.content}>
            <BikeIllustration
              bikeColor={theme.VectorBike}
              tyres={theme.VectorsBikeTyre}
              stand={theme.VectorsBikeStand}
              engine={theme.TextBackground}
              parts={theme.TextSecondary}
              // On a low screen what is to be done comes first.
              height={height * 0.25}
              style={styles.picture}
            />
            <Text style={styles.text}>{getLabel('KEEP_VEH_ON_STAND')}</Text>
          </View>
          <Confirmation
            text={getLabel('MAIN_STAND_CONF')}
            checked={isOnStand}
            onChange={setOnStand}
          />
        </>
      )}
    </StepScreen>
  );
}

/**
 * Typography presets are spread before the single properties, so a colour or alignment given here
 * wins over the preset.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20 },
    picture: { maxWidth: '100%' },
    text: { ...Typography.l, textAlign: 'center', color: theme.TextPrimary },
    percent: { ...Typography.xl, ...Typography.bold, color: theme.TextPrimary },
  });
