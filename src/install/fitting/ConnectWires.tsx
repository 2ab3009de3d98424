/*
 * Shows how the tracker's wires are connected and lets the user go on after confirming it. The
 * number of wires decides the picture and whether the text on yellow and blue appears. On a page
 * opened with `jumped` the tick is set from the start, but the button only shows a toast and does
 * not finish the step. The plan notice belongs to this page and is closed with it.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { CL } from '../../base/services';
import { showToast } from '../../host';
import { getLabel } from '../../store';
import { hasFourWires } from '../../store/trackers';
import { closeDialog } from '../../ui/dialogs';
import { DynamicLabel } from '../../ui/kit';
import { useParams } from '../../ui/navigation';
import { Wiring } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { Confirmation } from '../steps/Confirmation';
import { selectedFitting } from '../steps/fitting';
import { StepScreen } from '../steps/StepScreen';
import { usePictureSide } from '../steps/usePictureSide';
import { useStep } from '../steps/useStep';
import { PLAN_NOTICE, showPlanNotice } from './planNotice';
import { VideoLink } from './VideoLink';

/** Which wire of the tracker goes where. */
export function ConnectWires() {
  const { styles } = useTheme(makeStyles);
  const side = usePictureSide(430, 320);
  const { jumped = false } = useParams<'ConnectWires'>();
  const { finish } = useStep('ConnectWires');
  const [isConnected, setConnected] = useState(jumped);
  // Read once on mount, so picture and text agree for as long as the page is open.
  const [isFourWired] = useState(() => hasFourWires(selectedFitting().wiredConf));
  // The cleanup closes the notice, which could otherwise stay open over the page that follows.
  useEffect(() => {
    CL.logCustom(CL.analyticsEvents.button_click.reached_ConnectWires);
    showPlanNotice();
    return () => closeDialog(PLAN_NOTICE);
  }, []);
  // A step that was jumped to has to be reset before it can be finished again.
  const goOn = () => (jumped ? showToast(getLabel('RESET_STEP_FIRST')) : finish());
  // In both labels the words and their styles are listed in the same order, `RED` with
  // `styles.red` and `BLACK` with `styles.black`; whoever reorders one list must reorder the
  // other.
  return (
    <StepScreen
      speech="WIRE_CONNECTION"
      step="ConnectWires"
      jumped={jumped}
      heading={{ icon: 'connect-wires', text: getLabel('CONNECT_DEV_WIRES') }}
      button={{ disabled: !isConnected, onPress: goOn }}
      help="ConnectWires"
    >
      <Wiring isFourWired={isFourWired} width={side} height={side} style={styles.picture} />
      <DynamicLabel
        name="CONN_WIRES_TEXT"
        dynamicArr={[getLabel('RED'), getLabel('BLACK')]}
        dynamicStyleArr={[styles.red, styles.black]}
        textStyle={styles.text}
      />
      {isFourWired && (
        <DynamicLabel
          name="BLUE_YELLOW_DESC"
          dynamicArr={[getLabel('YELLOW'), getLabel('BLUE')]}
          dynamicStyleArr={[styles.yellow, styles.blue]}
          textStyle={styles.text}
        />
      )}
      <VideoLink from={140} to={192} />
      <Confirmation
        text={getLabel('BATTERY_CONN_CONF')}
        checked={isConnected}
        onChange={setConnected}
      />
    </StepScreen>
  );
}

const makeStyles = (theme: ThemePalette) => {
  // The common base of the four colour words; each spreads it first and then adds its own colours.
  const word = { ...Typography.m, ...Typography.bold };
  // Whoever goes by the colours must not swap the poles: each word looks like its wire.
  const darkChip = { ...word, backgroundColor: theme.ConstantBlack };
  // Black, yellow and blue stand on a black ground, while red has a highlight ground of its own.
  return StyleSheet.create({
    picture: { alignSelf: 'center' },
    text: { ...Typography.m, lineHeight: 22, color: theme.TextPrimary },
    red: { ...word, color: theme.TextHighlight, backgroundColor: theme.TextHighlightBg },
    black: { ...darkChip, color: theme.ConstantWhite },
    yellow: { ...darkChip, color: theme.ConstantTarvoYellow },
    blue: { ...darkChip, color: theme.ConstantBlueCola },
  });
};
