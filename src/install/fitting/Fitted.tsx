/*
 * Praises the user after the tracker's photo and, two seconds later, finishes the 'UploadDevImage'
 * step by itself. The timer's call goes through `run`, whose `isBusy` brings up the button while
 * the work lasts; once `run` has ended, `hasFailed` keeps the button there for another try by
 * hand. Whether four wires are connected decides the texts and the step that is shown as current.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { hasFourWires } from '../../store/trackers';
import { Text } from '../../ui/kit';
import { Confetti } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { selectedFitting } from '../steps/fitting';
import { StepScreen } from '../steps/StepScreen';
import { useStep } from '../steps/useStep';
import { useWork } from '../steps/useWork';

/** How long the user may be proud, in ms. */
const PARTY = 2000;

/** The work at the vehicle is done. It goes on by itself; when that fails, the user tries again. */
export function Fitted({ onBack }: { onBack: () => void }) {
  const { styles } = useTheme(makeStyles);
  const { finish } = useStep('UploadDevImage');
  const { isBusy, run } = useWork();
  const [hasFailed, setFailed] = useState(false);
  // The timer calls `finish` through this ref, which each render refreshes. With `finish` itself
  // among the effect's dependencies, a new function from a render would start the two seconds
  // again.
  const goOn = useRef(finish);
  goOn.current = finish;
  useEffect(() => {
    const timer = setTimeout(async () => {
      await run(() => goOn.current());
      setFailed(true);
    }, PARTY);
    // Leaving within the two seconds cancels the call; work that has already begun isn't stopped
    // by this.
    return () => clearTimeout(timer);
  }, [run]);
  // Read once, so the page keeps its texts and its step even if the fitting changes while `finish`
  // is at work.
  const [isFourWired] = useState(() => hasFourWires(selectedFitting().wiredConf));
  return (
    <StepScreen
      step={isFourWired ? 'UploadImage' : 'BluetoothConnection'}
      heading={{ icon: 'device-tarvo', text: getLabel('DEV_MOUNTED') }}
      button={isBusy || hasFailed ? { isBusy, onPress: finish } : undefined}
      onBack={onBack}
    >
      <View style={styles.party}>
        <Confetti />
        <Text style={styles.praise}>{getLabel(isFourWired ? 'WOW' : 'GREAT_LABEL')}</Text>
        {isFourWired ? (
          <Text style={styles.text}>{getLabel('STEPS_COMP')}</Text>
        ) : (
          <>
            <Text style={Typography.l}>{getLabel('HALF_WAY')}</Text>
            <Text style={styles.text}>{getLabel('3_STEPS_TO_GO')}</Text>
          </>
        )}
      </View>
    </StepScreen>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    party: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
    praise: { ...Typography.xxl, ...Typography.bold, color: theme.Primary },
    text: { ...Typography.m, textAlign: 'center', color: theme.TextSecondary },
  });
