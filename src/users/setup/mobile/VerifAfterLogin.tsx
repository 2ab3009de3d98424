import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { answerOf } from '../../../net';
import { Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { INDIA, splitNumber } from '../../../store/constants/callingCodes';
import { getLabel } from '../../../store/labels';
import { currentUser } from '../../../store/selected';
import { MobVal } from '../../../texts/validation';
import { AuthBanner, Button, DynamicLabel, MobileInput, Text } from '../../../ui/kit';
import { useNavigation } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { Users } from '../../account';
import { OTPView } from '../../signin';
import { LogOutButton } from '../LogOutButton';
import { useStep } from '../routing/useStep';
import { checkCode, sendCode } from './api';

const { OTP } = REALM_KEY_VALUE_KEYS;

/** Has a signed-in user prove the mobile number. */
export function VerifAfterLogin() {
  const { theme, styles } = useTheme(makeStyles);
  const { isFocused, reset } = useNavigation();
  useStep('verify number');
  // A code may have gone to another number than the account's before the application was started anew.
  const [typed, setTyped] = useState(
    () => splitNumber(Realm.getValueFromKeyValue(OTP)?.ph ?? currentUser()?.cmob).num,
  );
  const [error, setError] = useState('');
  const [isSending, setSending] = useState(false);
  /** The number that the code was sent to; while there is one, the code is asked for. */
  const [number, setNumber] = useState('');

  /** The whole number when it can be one; otherwise the page says so. */
  const typedNumber = () => {
    const full = INDIA.isd + typed.replace(/\s/g, '');
    const isNumber = MobVal(full, INDIA.ctrc);
    setError(isNumber ? '' : getLabel('MOBILE_ERROR'));
    return isNumber ? full : '';
  };
  /** Gives the reason when no code went out. */
  const sendTo = async (full: string): Promise<string> => {
    const answer = await answerOf(sendCode(full, INDIA), 'UNABLE_TO_CONNECT');
    return answer.ok ? '' : answer.text;
  };
  const send = async () => {
    const full = typedNumber();
    if (!full) return;
    setSending(true);
    const failure = await sendTo(full);
    setSending(false);
    setError(failure);
    if (failure) return;
    Realm.setKeyValue(OTP, { ph: full });
    setNumber(full);
  };
  const verify = async (code: string): Promise<string> => {
    const answer = await answerOf(checkCode(number, code), 'UNABLE_TO_CONNECT');
    if (!answer.ok) return answer.text;
    const user = currentUser();
    const isStored = Realm.write(() => {
      if (user) Object.assign(user, { mbv: true, cmob: number });
      // The account's number may change again.
      Realm.delete(Realm.objects('KeyValue').filtered('key == $0', OTP));
    });
    if (!isStored) return getLabel('SOMETHING_WRONG');
    Users.instance.emitProfileChanged();
    // The servers may have told of it before they answered.
    if (isFocused()) reset('LoadVehicle');
    return '';
  };

  if (number) {
    return (
      <OTPView
        num={number}
        backPress={() => setNumber('')}
        actions={{ resend: () => sendTo(number), verify }}
      />
    );
  }
  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.page}
    >
      <AuthBanner showBack={false} />
      <Text style={styles.intro}>{getLabel('OTP_TEXT')}</Text>
      <MobileInput value={typed} onChange={setTyped} onSubmitEditing={send} error={error} />
      <Button title={getLabel('SEND_OTP')} disabled={isSending} onPress={send} />
      <DynamicLabel
        name="ALREADY_HAVE_OTP"
        dynamicArr={[getLabel('CLICK_HERE')]}
        style={styles.earlier}
        dynamicContentProps={{
          accessibilityRole: 'link',
          onPress: () => setNumber(typedNumber()),
          style: { color: theme.Primary },
        }}
      />
      <LogOutButton />
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { paddingHorizontal: 16, gap: 16 },
    intro: { ...Typography.l, lineHeight: 24, color: theme.TextSecondary },
    earlier: { lineHeight: 44, textAlign: 'center', color: theme.TextSecondary },
  });
