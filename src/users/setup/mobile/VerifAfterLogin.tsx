import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Realm } from '../../../store';
import { getLabel } from '../../../store/labels';
import { MobVal } from '../../../texts/validation';
import { AuthBanner, Button, DynamicLabel, Text, TextInput } from '../../../ui/kit';
import { useNavigation } from '../../../ui/navigation';
import { onBackKey } from '../../../ui/overlay';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { answerOf, Users } from '../../account';
import { CODE_WAIT, type CodeActions, OTPView } from '../../signin';
import { checkCode, sendCode } from './api';
import { splitNumber } from './rules';

/** Has a signed-in user prove the mobile number. */
export function VerifAfterLogin() {
  const { theme, styles } = useTheme(makeStyles);
  const { reset } = useNavigation();
  const [{ num, country }] = useState(() => splitNumber(Realm.objects('User').at(0)?.cmob));
  const [typed, setTyped] = useState(num);
  const [error, setError] = useState('');
  const [isSending, setSending] = useState(false);
  /** The number that the code was sent to; while there is one, the code is asked for. */
  const [number, setNumber] = useState('');

  const editNumber = () => setNumber('');
  useEffect(() => {
    if (!number) return undefined;
    return onBackKey(() => {
      setNumber('');
      return true;
    });
  }, [number]);

  /** The whole number when it can be one; otherwise the page says so. */
  const typedNumber = () => {
    const full = country.isd + typed.replace(/\s/g, '');
    const isNumber = MobVal(full, country.ctrc);
    setError(isNumber ? '' : getLabel('MOBILE_ERROR'));
    return isNumber ? full : '';
  };
  const send = async () => {
    const full = typedNumber();
    if (!full) return;
    setSending(true);
    const answer = await answerOf(sendCode(full, country), 'UNABLE_TO_CONNECT');
    setSending(false);
    if (!answer.ok) {
      setError(answer.text);
      return;
    }
    Realm.setKeyValue('otp', { ph: full });
    setNumber(full);
  };

  const actions: CodeActions = {
    editNumber,
    resend: async (done) => {
      const answer = await answerOf(sendCode(number, country), 'UNABLE_TO_CONNECT');
      if (answer.ok) done(null, { timer: CODE_WAIT, resetErr: true });
      else done(answer.text);
    },
    verify: async (code, done) => {
      const answer = await answerOf(checkCode(number, code), 'UNABLE_TO_CONNECT');
      if (!answer.ok) {
        done(answer.text);
        return;
      }
      const user = Realm.objects('User').at(0);
      Realm.write(() => user && Object.assign(user, { mbv: true, cmob: number }));
      Users.instance.emitProfileChanged();
      reset('LoadVehicle');
    },
  };
  if (number) return <OTPView num={number} actions={actions} backPress={editNumber} />;

  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.page}
    >
      <AuthBanner showBack={false} />
      <Text style={styles.intro}>{getLabel('OTP_TEXT')}</Text>
      <View style={styles.field}>
        <Text style={Typography.xl}>{country.isd}</Text>
        <TextInput
          accessibilityLabel={getLabel('MBL_NO_PLACEHOLDER')}
          placeholder={getLabel('MBL_NO_PLACEHOLDER')}
          placeholderTextColor={theme.InputPlaceholder}
          selectionColor={theme.Primary}
          keyboardType="numeric"
          value={typed}
          onChangeText={setTyped}
          onSubmitEditing={send}
          style={styles.input}
        />
      </View>
      <Text accessibilityLiveRegion="polite" style={styles.error}>
        {error}
      </Text>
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
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { paddingHorizontal: 16, gap: 16 },
    intro: { ...Typography.l, lineHeight: 24, color: theme.TextSecondary },
    field: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      borderBottomWidth: 1,
      borderBottomColor: theme.BorderPrimary,
    },
    input: { ...Typography.xl, flex: 1, minWidth: 0, height: 56, color: theme.TextPrimary },
    error: { minHeight: 20, textAlign: 'center', color: theme.Warning },
    earlier: { lineHeight: 44, textAlign: 'center', color: theme.TextSecondary },
  });
