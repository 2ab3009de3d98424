/*
 * Gets the user to share the phone's internet and then calls onContinue. On Android the board is
 * asked every second whether Bluetooth tethering is on, and a positive answer leads on without a
 * press. On an iPhone slides show the way through the settings, and a ticked checkbox unlocks the
 * button that leads on.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { CL } from '../../base/services';
import { platform } from '../../host';
import { getLabel } from '../../store';
import { Button, LabelledCheckbox, Spinner, Text } from '../../ui/kit';
import { HotspotIOS, TetheringAndroid, TetheringIOS } from '../../ui/pictures';
import { useTheme } from '../../ui/theme';
import { Slides } from './Slides';
import { StepPage } from './StepPage';
import { makeStyles, usePictureSize } from './styles';
import type { SharingBoard } from './tracker';

/** Between two looks at whether the phone shares its internet, in ms. */
const PAUSE = 1000;

interface TurnOnTetheringProps {
  board: SharingBoard;
  onContinue: () => void;
}

/** An iPhone doesn't tell whether it shares its internet, so its user does. */
function Hotspot({ onContinue }: Pick<TurnOnTetheringProps, 'onContinue'>) {
  const { styles } = useTheme(makeStyles);
  const [isOn, setOn] = useState(false);
  return (
    <StepPage
      title={getLabel('ENABLE_BT_TETH')}
      footer={
        <>
          <LabelledCheckbox
            textB={getLabel('NET_BOOST_IOS_HOTSPOT_CONFIRM')}
            size={20}
            onChange={setOn}
          />
          <Button title={getLabel('CONTINUE')} disabled={!isOn} onPress={onContinue} />
        </>
      }
    >
      <Slides
        slides={[
          [HotspotIOS, 'NET_BOOST_IOS_TETH_1'],
          [TetheringIOS, 'NET_BOOST_IOS_TETH_2'],
        ]}
      />
      <Text style={styles.text}>{getLabel('NET_BOOST_IOS_HOTSPOT')}</Text>
    </StepPage>
  );
}

/** Goes on by itself once the phone shares its internet over Bluetooth. */
function Tethering({ board, onContinue }: TurnOnTetheringProps) {
  const { theme, themeName, styles } = useTheme(makeStyles);
  const size = usePictureSize();
  // Turns true with the first negative answer. A phone that shares already thus goes from the
  // spinner straight on, without the instructions flashing up.
  const [isKnown, setKnown] = useState(false);
  // Kept in a ref so that the clean-up can swap it for an empty function: an answer that arrives
  // after the page has closed then leads nowhere. Until then each positive answer calls it, so
  // onContinue has to bear more than one call.
  const goOn = useRef<() => void>(onContinue);
  const check = useCallback(
    () =>
      board.getBluetoothTetheringStatus((isOn) => {
        if (isOn) goOn.current();
        else setKnown(true);
      }),
    [board],
  );
  useEffect(() => {
    // The interval fires for the first time only after PAUSE, so without this call the spinner
    // would stand for at least a second.
    check();
    // It can also be switched on without leaving the application.
    const timer = setInterval(check, PAUSE);
    return () => {
      clearInterval(timer);
      goOn.current = () => {};
    };
  }, [check]);
  if (!isKnown) {
    return (
      <StepPage>
        <Spinner size="large" color={theme.Primary} />
      </StepPage>
    );
  }
  return (
    <StepPage
      title={getLabel('ENABLE_BT_TETH')}
      footer={
        <Button
          title={getLabel('TURN_ON_TETH')}
          onPress={() => board.moveAndHighlightTethering()}
        />
      }
    >
      <TetheringAndroid {...size} theme={themeName} />
      <Text style={styles.text}>{getLabel('TETH_DESC')}</Text>
    </StepPage>
  );
}

/** Has the user share the phone's internet. */
export function TurnOnTethering(props: TurnOnTetheringProps) {
  useEffect(() => CL.logCustom(CL.analyticsEvents.button_click.nb_setup_turnTeth), []);
  return platform.isAndroid ? <Tethering {...props} /> : <Hotspot {...props} />;
}
