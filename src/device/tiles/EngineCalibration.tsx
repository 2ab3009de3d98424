import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { linksTracker, showToast } from '../../host';
import { getLabel, type LabelKey, type Values } from '../../store';
import type { GlyphName } from '../../store/constants';
import { closeDialog, showDialog } from '../../ui/dialogs';
import { Button, Icon, Spinner, Text, Touchable, touchableBackground } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { BOARD_ERRORS } from '../boards/errors';
import { getProtocols } from '../boards/getProtocols';
import { RECORDING_TYPES } from '../calibration';
import { type LinkState, useLink } from '../link/useLink';
import { beginAt, type Guide, goTo, lose, progressOf, STEPS, thresholdOf, told } from './engine';

const DIALOG = 'ENGINE_CALIB_MODAL';
/** The first model whose engine can be calibrated. */
const SUPPORTED_FROM = 3;

const CONNECT: Readonly<Record<LinkState, LabelKey>> = {
  closed: 'LINK_CONNECT',
  failed: 'LINK_CONNECT',
  lost: 'LINK_CONNECT',
  open: 'LINK_CONNECT',
  asking: 'LINK_CONNECTING',
  connecting: 'LINK_CONNECTING',
  retrying: 'LINK_RECONNECTING_STOP',
};

interface StepProps {
  /** Without one the step is not part of the way. */
  number?: number;
  glyph: GlyphName;
  color?: string;
  texts: readonly string[];
  isBusy?: boolean;
  children?: ReactNode;
}

function Step({ number, glyph, color, texts, isBusy, children }: StepProps) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.step}>
      {number && <Text style={styles.number}>{getLabel('STEP_X', number)}</Text>}
      <Icon name={glyph} size={40} color={color ?? theme.TextSecondary} />
      {isBusy && <Spinner color={theme.Primary} />}
      {texts.map((text) => (
        <Text key={text} accessibilityLiveRegion="polite" style={styles.text}>
          {text}
        </Text>
      ))}
      {children}
    </View>
  );
}

const GOLD = '#FFD700';
const FAINT = 'rgba(255, 255, 255, 0.05)';

interface ContentProps {
  guide: Guide;
  link: LinkState;
  onStep: (step: Guide['step']) => void;
  onConnect: () => void;
  onConfirm: () => void;
}

/** What the dialog shows at each step. */
function Content({ guide, link, onStep, onConnect, onConfirm }: ContentProps) {
  const { styles } = useTheme(makeStyles);
  const { step, isConfirmed } = guide;
  const button = (title: string, onPress: () => void, disabled = false) => (
    <Button title={title} onPress={onPress} disabled={disabled} containerStyle={styles.button} />
  );
  if (step === STEPS.goNear) {
    const text = getLabel('ENGINE_CALIB_GO_NEAR');
    return (
      <Step number={step} glyph="bikeicon" texts={[text]}>
        {button(getLabel('CONTINUE'), () => onStep(STEPS.connect))}
      </Step>
    );
  }
  if (step === STEPS.connect) {
    const texts = [getLabel('ENGINE_CALIB_CONNECT'), getLabel('ENGINE_CALIB_ALLOW')];
    const title = CONNECT[link];
    return (
      <Step number={step} glyph="bt" texts={texts}>
        {button(getLabel(title), onConnect, title !== CONNECT.closed)}
      </Step>
    );
  }
  if (step === STEPS.engineOn || step === STEPS.engineOff) {
    const isOn = step === STEPS.engineOn;
    const look = isOn
      ? ({ number: step, glyph: 'flashon', color: GOLD } as const)
      : ({ number: step, glyph: 'flashoff' } as const);
    if (!isConfirmed) {
      return (
        <Step
          {...look}
          texts={
            isOn
              ? [getLabel('ENGINE_CALIB_TURN_ON')]
              : [getLabel('ENGINE_CALIB_TURN_OFF'), getLabel('ENGINE_CALIB_SHAKE')]
          }
        >
          {button(getLabel(isOn ? 'ENGINE_CALIB_IS_ON' : 'ENGINE_CALIB_IS_OFF'), onConfirm)}
        </Step>
      );
    }
    const { texts, leadsTo } = progressOf(guide);
    return (
      <Step {...look} isBusy texts={texts}>
        {leadsTo && button(leadsTo.title, () => onStep(leadsTo.step))}
      </Step>
    );
  }
  if (step === STEPS.ready) {
    const threshold = thresholdOf(guide);
    const isKnown = threshold !== undefined;
    const texts = isKnown
      ? [getLabel('ENGINE_CALIB_READY'), getLabel('ENGINE_CALIB_THRESHOLD', threshold)]
      : [];
    return <Step number={step} glyph="tarvo" isBusy={!isKnown} texts={texts} />;
  }
  const texts =
    step === STEPS.lost
      ? [
          getLabel('ENGINE_CALIB_LOST'),
          getLabel('ENGINE_CALIB_ENSURE'),
          getLabel('ENGINE_CALIB_POINTS'),
        ]
      : [getLabel('ENGINE_CALIB_WRONG'), getLabel('ENGINE_CALIB_SUPPORT')];
  return <Step glyph="bt" texts={texts} />;
}

const LEAVE: Partial<Record<Guide['step'], LabelKey>> = {
  [STEPS.ready]: 'DONE_BUTTON',
  [STEPS.lost]: 'CLOSE',
};

/** Leads the user through the calibration of the engine: the tracker learns its voltages on and off. */
export function EngineCalibration({ device }: { device: Values<'Device'> }) {
  const { theme, styles } = useTheme(makeStyles);
  const [protocols] = useState(() => getProtocols(device)!);
  const [guide, setGuide] = useState<Guide>();
  const isShown = useRef(false);
  /** Whoever has opened the link before keeps it. */
  const wasConnected = useRef(false);

  /** Nothing that still comes from the tracker opens the guide again. */
  const change = (next: (guide: Guide) => Guide) => setGuide((now) => now && next(now));
  const record = () => protocols.initEngineCalibration((...event) => change(told(...event)));
  const link = useLink(protocols, {
    retry: true,
    onReport(news, error) {
      // Who has refused the permission can still give it at the same step.
      if (!isShown.current || error === BOARD_ERRORS.notAllowed) return;
      if (news === 'open') {
        change(() => beginAt(STEPS.engineOn));
        record();
      } else if (news === 'failed' || news === 'lost') {
        change(lose);
      }
    },
  });

  const leave = () => {
    isShown.current = false;
    setGuide(undefined);
    protocols.stopEngineCalibration();
    if (!wasConnected.current) link.disconnect();
  };
  const open = () => {
    if (!(Number(device.pid) >= SUPPORTED_FROM)) {
      showToast(getLabel('ENGINE_CALIB_UNSUPPORTED'), true);
      return;
    }
    if (!linksTracker(protocols.btInstance.isBle)) {
      showToast(getLabel('BT_NOT_COMPAT'), true);
      return;
    }
    wasConnected.current = protocols.btInstance.isConnected;
    setGuide(beginAt(wasConnected.current ? STEPS.engineOn : STEPS.goNear));
    if (wasConnected.current) record();
  };
  const confirm = () => {
    const { ENGINE_ON, ENGINE_OFF } = RECORDING_TYPES;
    protocols.setEngineRecordingType(guide?.step === STEPS.engineOn ? ENGINE_ON : ENGINE_OFF);
    change((now) => ({ ...now, isConfirmed: true }));
  };

  useEffect(() => {
    if (!guide) return;
    const content = (
      <Content
        guide={guide}
        link={link.state}
        onStep={(step) => change((now) => goTo(now, step))}
        onConnect={link.connect}
        onConfirm={confirm}
      />
    );
    showDialog(
      {
        title: getLabel('ENGINE_CALIBRATION'),
        headerStyle: { textAlign: 'center' },
        body: { renderable: content },
        dismissable: false,
        onBackPress: leave,
        butConfig: {
          mkey: DIALOG,
          buttons: [{ title: getLabel(LEAVE[guide.step] ?? 'ENGINE_CALIB_STOP'), onPress: leave }],
        },
      },
      isShown.current,
    );
    isShown.current = true;
  });
  useEffect(
    () => () => {
      if (!isShown.current) return;
      closeDialog(DIALOG);
      protocols.stopEngineCalibration();
    },
    [protocols],
  );

  return (
    <Touchable
      accessibilityRole="button"
      onPress={open}
      ripple={touchableBackground(FAINT)}
      style={styles.row}
    >
      <Icon name="bikeicon" size={18} color={theme.TextSecondary} style={styles.glyph} />
      <Text style={[Typography.l, Typography.bold]}>{getLabel('CALIBRATE_ENGINE')}</Text>
    </Touchable>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 64, padding: 16 },
    glyph: { width: 24 },
    step: { alignItems: 'center', gap: 12 },
    number: { ...Typography.m, ...Typography.bold, color: theme.Primary },
    text: { ...Typography.m, lineHeight: 20, textAlign: 'center' },
    button: { alignSelf: 'stretch', marginTop: 4 },
  });
