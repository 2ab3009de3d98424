/*
 * Asks for a last confirmation before a pairing is ended. The confirming button stays disabled
 * during a countdown of ten seconds, while cancelling is possible from the start. Confirming hands
 * over to the parent's unpairDevice and blocks both buttons until that has finished.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { useCountDown } from '../../ui/hooks';
import { Button, Text, TextButton } from '../../ui/kit';
import { BTUnpair } from '../../ui/pictures';
import { useTheme } from '../../ui/theme';
import { StepPage } from './StepPage';
import { makeStyles, usePictureSize } from './styles';

/** How long the user can think it over, in seconds. */
const THINKING = 10;

interface UnpairDeviceProps {
  onCancel: () => void;
  /** Ends when the pairing has, or couldn't. */
  unpairDevice: () => Promise<void>;
}

/** Ends the pairing of a tracker with a phone. */
export function UnpairDevice({ onCancel, unpairDevice }: UnpairDeviceProps) {
  const { theme, styles } = useTheme(makeStyles);
  const size = usePictureSize();
  // Drives both the title and the lock of the confirming button: at 7 the title ends in "(7)", at
  // 0 the number disappears and the button can be pressed.
  const { left } = useCountDown(THINKING);
  const [isBusy, setBusy] = useState(false);
  const { nb_unpair_unpair, nb_status_unpair_confirm, nb_status_unpair_cancel } =
    CL.analyticsEvents.button_click;
  useEffect(() => CL.logCustom(nb_unpair_unpair), [nb_unpair_unpair]);
  const confirm = async () => {
    CL.logCustom(nb_status_unpair_confirm);
    // Set before the waiting begins, so that a second press can't start another unpairing. It is
    // taken back afterwards because a failed attempt may leave the user on this page, free to try
    // again.
    setBusy(true);
    await unpairDevice();
    setBusy(false);
  };
  const cancel = () => {
    CL.logCustom(nb_status_unpair_cancel);
    onCancel();
  };
  const title = getLabel('UNPAIR');
  return (
    <StepPage
      title={getLabel('UNPAIR_MOB')}
      footer={
        <View style={styles.row}>
          <View style={styles.half}>
            <TextButton
              title={left ? `${title} (${left})` : title}
              titleColor={theme.Primary}
              disabled={left > 0 || isBusy}
              onPress={confirm}
            />
          </View>
          <Button
            title={getLabel('CANCEL_BUTTON')}
            disabled={isBusy}
            onPress={cancel}
            containerStyle={styles.half}
          />
        </View>
      }
    >
      <BTUnpair {...size} />
      <Text style={styles.text}>{getLabel('NET_BOOST_UNPAIR_WARNING')}</Text>
    </StepPage>
  );
}
