import { useEffect, useState } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CL, MC, WS } from '../../../base/services';
import { failureText } from '../../../net';
import { useOnline } from '../../../net/connectivity';
import { getLabel, type LabelKey } from '../../../store';
import { useCountDown } from '../../../ui/hooks';
import { Button, Icon, Text, TextButton } from '../../../ui/kit';
import { openPage } from '../../../ui/navigation';
import { Palette, type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { getCountDownTime, isRefused } from '../api';
import { forgetCount, keepCount } from '../record';
import { tell } from '../tell';
import { useAwayLog } from '../useAwayLog';
import { useScreenOn } from '../useScreenOn';

const KEY = 'EmergencyCountDownModal';
const SECOND = 1000;
/** Between two questions that nobody has answered, in ms. */
const PAUSE = 3000;
/**
 * While the phone sleeps, no clock ends the count. Whoever looks at it so long after the end, in ms, may have
 * forgotten the call, and gets time to think better of it again. With nobody there, it goes out at once.
 */
const FORGOTTEN = 60_000;
const isForgotten = (end: number) =>
  Date.now() - end > FORGOTTEN && AppState.currentState === 'active';

/** What has ended may still be seen for a moment; it calls nobody any more. */
let stage: 'counting' | 'called' | 'cancelled' | undefined;

/** The user is about to call for help. */
export const isCountDownOpen = (): boolean => stage === 'counting';

function end(how: 'called' | 'cancelled'): void {
  if (stage !== 'counting') return;
  // The page comes in the same moment, before what waits below the count can be seen.
  if (how === 'cancelled' || openPage('EmergencyAlertOrigin')) stage = how;
  CL.logCustom(CL.analyticsEvents.button_click.cancel_countdown);
  MC.close(KEY);
}
const callForHelp = () => end('called');
const cancel = () => end('cancelled');

/** The length of the count, from the server, which is asked until it says one or refuses. */
function useLength() {
  const isOnline = useOnline();
  const [length, setLength] = useState<number>();
  const [refusal, setRefusal] = useState<string>();
  const [isSilent, setSilent] = useState(false);
  const isKnown = length !== undefined || refusal !== undefined;
  useEffect(() => {
    if (!isOnline || isKnown) return undefined;
    let isOld = false;
    let pause: ReturnType<typeof setTimeout>;
    const ask = async () => {
      // A connection that has died in silence is found out at once, not by the missing answer.
      WS.isHeard();
      const outcome = await getCountDownTime();
      if (isOld) return;
      if (outcome.ok) setLength(Math.max(0, Math.round(outcome.data.remainingTime)));
      else if (isRefused(outcome)) setRefusal(failureText(outcome));
      else {
        setSilent(true);
        pause = setTimeout(ask, PAUSE);
      }
    };
    void ask();
    return () => {
      isOld = true;
      clearTimeout(pause);
    };
  }, [isOnline, isKnown]);
  if (refusal) return { length, texts: [getLabel('EMER_NOT_CALLED'), refusal] };
  const waiting: LabelKey[] =
    isOnline && !isSilent ? ['EMER_ALERT_COUNT_ST'] : ['SLOW_INTERNET', 'EMER_NOT_OUT'];
  return { length, texts: waiting.map((key) => getLabel(key)) };
}

/** Counts to the call, which goes out a second after the last number. */
function Counter({ from }: { from: number }) {
  const { theme, styles } = useTheme(makeStyles);
  const { left, end, restart } = useCountDown(from);
  const events = CL.analyticsEvents.button_click;
  // biome-ignore lint/correctness/useExhaustiveDependencies: `restart` is always the same
  useEffect(() => {
    if (left) return undefined;
    const timer = setTimeout(() => {
      if (isForgotten(end)) restart(from);
      else callForHelp();
    }, SECOND);
    return () => clearTimeout(timer);
  }, [left, end, from]);
  const callNow = () => {
    if (left) CL.logCustom(events.send_now_countdown, { remTime: left });
    callForHelp();
  };
  return (
    <>
      <View style={styles.middle}>
        <Text
          accessibilityRole="timer"
          style={styles.number}
          onPress={() => CL.logCustom(events.counter_text_countdown)}
        >
          {left}
        </Text>
        <Text style={styles.text}>{getLabel('EMER_ALERT_SENDING')}</Text>
      </View>
      <Button
        title={getLabel('EMER_ALT_SEND')}
        titleStyle={{ color: Palette.PureWhite }}
        style={styles.send}
        rippleColor={theme.ErrorSecondary}
        onPress={callNow}
      >
        <Icon name="arrsmallright" size={14} color={Palette.PureWhite} />
      </Button>
    </>
  );
}

/** The last chance to think better of it before others are called. */
function CountDown() {
  const { theme, styles } = useTheme(makeStyles);
  const { top, bottom } = useSafeAreaInsets();
  const { length, texts } = useLength();
  useAwayLog('inactive_event_countdown');
  useScreenOn();
  return (
    <View style={[styles.page, { paddingTop: top + 32, paddingBottom: bottom + 24 }]}>
      <Icon name="emergency" size={100} color={theme.Error} />
      <Text accessibilityRole="header" style={styles.title}>
        {getLabel('EMER_INITIATE')}
      </Text>
      <Text style={styles.caution}>{getLabel('USE_RESPONSIBLY')}</Text>
      {length === undefined ? (
        <View style={styles.middle}>
          <Text accessibilityLiveRegion="polite" style={[styles.text, Typography.bold]}>
            {texts.join('\n')}
          </Text>
        </View>
      ) : (
        <Counter from={length} />
      )}
      <TextButton
        title={getLabel('CANCEL_BUTTON')}
        titleColor={theme.TextPrimary}
        onPress={cancel}
      />
    </View>
  );
}

/** Gives the user time to think better of it. `onCancelled` hears that nobody was called for that reason. */
export function openCountDown(onCancelled: () => void): void {
  stage = 'counting';
  MC.open({
    key: KEY,
    content: <CountDown />,
    style: { padding: 0 },
    isUrgent: true,
    cleanup: () => {
      const last = stage;
      stage = undefined;
      if (last === 'cancelled') onCancelled();
      // The session has ended meanwhile, or the vehicle with its pages has gone.
      if (last === 'counting') tell('EMER_NOT_CALLED');
      forgetCount();
    },
    onRequestClose: () => {
      stage = 'cancelled';
      CL.logCustom(CL.analyticsEvents.button_click.back_event_countdown);
    },
  });
  keepCount();
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1, gap: 12, paddingHorizontal: 24, backgroundColor: theme.Background },
    title: { ...Typography.xl, ...Typography.bold, textAlign: 'center' },
    caution: { ...Typography.s, textAlign: 'center', color: theme.TextSecondary },
    middle: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      paddingBottom: 8,
    },
    number: { fontSize: 120, lineHeight: 132, ...Typography.bold },
    text: { ...Typography.l, textAlign: 'center' },
    send: {
      height: 48,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      backgroundColor: theme.ErrorPrimary,
      borderColor: theme.ErrorPrimary,
    },
  });
