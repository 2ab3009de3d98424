import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEvents } from '../../../base/bus';
import { showToast } from '../../../host';
import { getLabel } from '../../../store/labels';
import { getTimeInMinsAndSecs } from '../../../texts/numbers';
import { Button, Text } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { CODE_WAIT, keepWait } from '../codeWait';
import { AuthPage } from './AuthPage';
import { InputGroup } from './InputGroup';
import { TextLink } from './TextLink';
import { useCountDown } from './useCountDown';

const LENGTH = 6;

/** What became of a new code: how long to wait for the next, and whether the old error is over. */
interface CodeSent {
  timer?: number;
  resetErr?: boolean;
}

export interface CodeActions {
  /** Sends another code. */
  resend?: (done: (error: string | null, result?: CodeSent) => void) => void;
  /** Checks a code; `done` gets a refusal, as success leads to another page. */
  verify?: (code: string, done: (error: string) => void) => void;
  /** Leaves for where the number or address is entered. */
  editNumber?: () => void;
}

interface OTPViewProps {
  /** Where the code went: an e-mail address or else a mobile number. */
  eml?: string;
  num?: string;
  /** The seconds until the next code may be asked for. */
  timerCnt?: number;
  actions: CodeActions;
  backPress: () => void;
}

/** Asks for the one-time code that went to somebody, or reads it from the text message. */
export function OTPView({ eml, num, timerCnt = CODE_WAIT, actions, backPress }: OTPViewProps) {
  const { styles } = useTheme(makeStyles);
  const [code, setCode] = useState('');
  const [error, setError] = useState('');
  const { left, restart } = useCountDown(timerCnt);
  const to = eml || num || '';

  useEffect(() => keepWait(to, timerCnt), [to, timerCnt]);
  useEffect(() => {
    if (!left) setError('');
  }, [left]);

  const verify = (entered: string) => {
    if (entered.length < LENGTH) showToast(getLabel('INCORRECT_OTP'), true);
    else actions.verify?.(entered, setError);
  };
  const enter = (text: string) => {
    setCode(text);
    if (text.length === LENGTH) verify(text);
  };
  useEvents({
    GET_OTP: (received) => {
      setCode(received);
      verify(received);
    },
  });
  const resend = () =>
    actions.resend?.((failure, { timer = 0, resetErr } = {}) => {
      if (failure || resetErr) setError(failure ?? '');
      if (!timer) return;
      keepWait(to, timer);
      restart(timer);
    });

  return (
    <AuthPage
      onBack={backPress}
      footer={
        <Button
          title={getLabel('VERIFY')}
          disabled={code.length !== LENGTH}
          onPress={() => verify(code)}
        />
      }
    >
      <Text accessibilityRole="header" style={styles.title}>
        {getLabel('VERIFICATION_CODE')}
      </Text>
      <Text style={styles.subtitle}>
        {getLabel('PLZ_ENTER_OTP')} <Text style={styles.to}>{to}</Text>
      </Text>
      <InputGroup length={LENGTH} value={code} setValue={enter} showError={error !== ''} />
      <Text accessibilityLiveRegion="polite" style={styles.error}>
        {error}
      </Text>
      <View style={styles.row}>
        <Text style={styles.time}>{left > 0 && getTimeInMinsAndSecs(left * 1000)}</Text>
        <View style={styles.resend}>
          <Text>{getLabel('OTP_NOT_RECEIVED_1')} </Text>
          <TextLink quiet={left > 0} text={getLabel('OTP_NOT_RECEIVED_2')} onPress={resend} />
        </View>
      </View>
      <TextLink
        text={getLabel(eml ? 'EDIT_EMAIL' : 'EDIT_MOBILE_NUM')}
        onPress={actions.editNumber}
      />
    </AuthPage>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    title: { ...Typography.xl, ...Typography.bold, textAlign: 'center' },
    subtitle: {
      ...Typography.m,
      lineHeight: 20,
      marginTop: 8,
      marginBottom: 24,
      textAlign: 'center',
      color: theme.TextSecondary,
    },
    to: { color: theme.TextPrimary },
    error: {
      ...Typography.s,
      minHeight: 32,
      marginTop: 8,
      textAlign: 'center',
      color: theme.Error,
    },
    row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 16 },
    time: { ...Typography.m, minWidth: 44, color: theme.TextSecondary },
    resend: {
      flex: 1,
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'flex-end',
    },
  });
