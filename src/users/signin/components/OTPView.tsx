import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEvents } from '../../../base/bus';
import { showToast } from '../../../host';
import { getLabel } from '../../../store/labels';
import { getTimeInMinsAndSecs } from '../../../texts/numbers';
import { codeIn } from '../../../texts/validation';
import { useCountDown } from '../../../ui/hooks/useCountDown';
import { Button, Text } from '../../../ui/kit';
import { useBackKey } from '../../../ui/overlay';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { CODE_WAIT, endWait, keepWait } from '../codeWait';
import { AuthPage } from './AuthPage';
import { CODE_LENGTH, InputGroup } from './InputGroup';
import { TextLink } from './TextLink';

/** What a request came to: an empty text, the reason why it failed, or nothing when the user has left. */
type End = Promise<string | undefined>;

export interface CodeActions {
  resend: () => End;
  verify: (code: string) => End;
  /** Leaves for where the number or address is entered, when that is not where the way back leads. */
  editNumber?: () => void;
}

interface OTPViewProps {
  /** Where the code went: an e-mail address or else a mobile number. */
  eml?: string;
  num?: string;
  /** The seconds until the next code may be asked for. */
  timerCnt?: number;
  actions: CodeActions;
  /** The way back, also for the phone's back key. */
  backPress: () => void;
}

/** Asks for the one-time code that went to somebody, or reads it from the text message. */
export function OTPView({ eml, num, timerCnt = CODE_WAIT, actions, backPress }: OTPViewProps) {
  const { styles } = useTheme(makeStyles);
  const [code, setCode] = useState('');
  const [error, setError] = useState('');
  const { left, restart } = useCountDown(timerCnt);
  const to = eml || num || '';

  useBackKey(() => {
    backPress();
    return true;
  });
  useEffect(() => keepWait(to, timerCnt), [to, timerCnt]);
  useEffect(() => {
    if (!left) setError('');
  }, [left]);

  const verify = async (entered: string) => {
    if (entered.length < CODE_LENGTH) {
      showToast(getLabel('INCORRECT_OTP'), true);
      return;
    }
    const refusal = await actions.verify(entered);
    if (refusal === '') endWait();
    setError(refusal ?? '');
  };
  const enter = (entered: string) => {
    setCode(entered);
    // What comes after the last digit changes nothing, and must not cost another attempt.
    if (entered.length === CODE_LENGTH && entered !== code) verify(entered);
  };
  useEvents({
    GET_OTP: (received) => {
      const entered = codeIn(received, CODE_LENGTH);
      // Whoever was as quick as the phone has typed it already.
      if (entered === code) return;
      setCode(entered);
      verify(entered);
    },
  });
  const resend = async () => {
    const failure = await actions.resend();
    setError(failure ?? '');
    if (failure !== '') return;
    // The new code is typed into an empty field, or has come in the meantime.
    setCode((present) => (present === code ? '' : present));
    keepWait(to, CODE_WAIT);
    restart(CODE_WAIT);
  };

  return (
    <AuthPage
      onBack={backPress}
      footer={
        <Button
          title={getLabel('VERIFY')}
          disabled={code.length !== CODE_LENGTH}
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
      <InputGroup value={code} setValue={enter} showError={error !== ''} />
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
        onPress={actions.editNumber ?? backPress}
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
