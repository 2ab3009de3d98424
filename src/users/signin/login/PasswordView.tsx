/*
 * Shows the password form and leads from it to a login by password, a login by code, a new
 * password or another account. The two logins come in as props and resolve to a failure text,
 * which goes straight into `message`; the request for a new password is made here, after a dialog
 * has confirmed it. A password of the wrong form is reported at the field instead and goes no
 * further.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { showToast } from '../../../host';
import { failureText } from '../../../net';
import { getLabel } from '../../../store/labels';
import { PassVal } from '../../../texts/validation';
import { showDialog } from '../../../ui/dialogs';
import { Button, DynamicLabel, InputWithIcon, Text } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { AuthPage } from '../components/AuthPage';
import { TextLink } from '../components/TextLink';
import { useKeyboardUp } from '../components/useKeyboardUp';
import type { Person } from '../person';
import { Services } from '../Services';

interface PasswordViewProps {
  person: Person;
  /**
   * Without a name the greeting gets an empty text, and the line that names the account beside the
   * link for changing it is left out.
   */
  firstName?: string;
  /** The account was deleted, and signing in brings it back. */
  isRestorable?: boolean;
  /** Both give the reason when they fail. */
  logIn: (pwd: string) => Promise<string>;
  /**
   * Resolves to an empty text on success, just as `logIn` does.
   */
  logInByCode: () => Promise<string>;
  /**
   * Serves both the page's own way back and the link for changing the account.
   */
  onBack: () => void;
}

/** Asks for the password, and offers help to who has forgotten it. */
export function PasswordView({
  person,
  firstName = '',
  isRestorable = false,
  logIn,
  logInByCode,
  onBack,
}: PasswordViewProps) {
  const { styles } = useTheme(makeStyles);
  const [pwd, setPwd] = useState('');
  // Concerns only the form of the password, and is shown at the input. What the requests answer
  // goes into `message`, above it.
  const [pwdError, setPwdError] = useState('');
  const [message, setMessage] = useState('');
  // The footer's button is not drawn while the keyboard is up; the password can then be submitted
  // from the keyboard, through the same `submitPassword`.
  const isKeyboardUp = useKeyboardUp();
  // Used for the analytics events only. An e-mail address wins over a number, as it does in
  // `named`.
  const method = person.eml ? 'Email address' : 'Mobile Number';
  const { loginWithOTP, frgt_pwd_snd, chng_acc_tap } = CL.analyticsEvents.button_click;

  // Reached from the button and from the keyboard alike, so the check stands here and not at
  // either of them.
  const submitPassword = async () => {
    const isPassword = PassVal(pwd);
    setPwdError(isPassword ? '' : getLabel('INVALID_PWD'));
    // The empty text of a success also clears the message of an earlier failure.
    if (isPassword) setMessage(await logIn(pwd));
  };
  // The event is logged before the request, so an attempt that fails is counted too.
  const submitByCode = async () => {
    CL.logCustomWithoutSession(loginWithOTP, { method });
    setMessage(await logInByCode());
  };
  const changeAccount = () => {
    CL.logCustomWithoutSession(chng_acc_tap, { method });
    onBack();
  };

  // Passed to the dialog as its positive action. A success is told by a toast, a failure in the
  // page's message.
  const sendNewPassword = async () => {
    CL.logCustomWithoutSession(frgt_pwd_snd, { method });
    const outcome = await Services.instance.forgotPassword(person);
    if (outcome.ok) showToast(getLabel('MAIL_SENT_MSG_HEADER'), true);
    else setMessage(failureText(outcome));
  };
  // The question is built as an element, not a text, because the number or address within it is
  // set in bold.
  const confirmNewPassword = () => {
    const question = (
      <DynamicLabel
        name="PWD_RESET_CONFIRMATION"
        dynamicArr={[person.mobileNum || person.eml || '']}
        dynamicContentProps={{ style: Typography.bold }}
        style={styles.question}
      />
    );
    // Only this button has an action; the one for cancelling is given none, so it starts no
    // request.
    const send = { title: getLabel('OK_BUTTON'), positive: true, onPress: sendNewPassword };
    showDialog({
      body: { renderable: question },
      butConfig: { buttons: [{ title: getLabel('CANCEL_BUTTON') }, send] },
    });
  };

  return (
    <AuthPage
      onBack={onBack}
      footer={!isKeyboardUp && <Button title={getLabel('LOG_IN')} onPress={submitPassword} />}
    >
      <Text accessibilityRole="header" style={styles.greeting}>
        {getLabel('WELCOME_BACK_2', firstName)}
      </Text>
      <Text style={styles.prompt}>
        {getLabel(isRestorable ? 'ENTER_LOGIN_PASSWORD_RES' : 'ENTER_LOGIN_PASSWORD')}
      </Text>
      <Text accessibilityRole="alert" style={styles.message}>
        {message}
      </Text>
      <InputWithIcon
        inputType="password"
        placeholder={getLabel('ENTER_UR_PWD')}
        onChange={setPwd}
        showError={pwdError !== ''}
        errorText={pwdError}
        onSubmitEditing={submitPassword}
      />
      <TextLink text={getLabel('FORGOT_PWD')} onPress={confirmNewPassword} />
      <View style={styles.or}>
        <View style={styles.rule} />
        <Text style={styles.prompt}>{getLabel('OR_TEXT')}</Text>
        <View style={styles.rule} />
      </View>
      <TextLink
        text={getLabel('LOGIN_WITH_OTP')}
        onPress={submitByCode}
        style={Typography.underline}
      />
      <View style={styles.other}>
        {firstName !== '' && (
          <DynamicLabel
            name="CHANGE_ACC_2"
            dynamicArr={[firstName]}
            dynamicContentProps={{ style: Typography.bold }}
          />
        )}
        <TextLink text={getLabel('CHANGE_ACC_3')} onPress={changeAccount} style={styles.change} />
      </View>
    </AuthPage>
  );
}

/**
 * `message` keeps a height of 18 even when empty, so a text that fits into it does not push the
 * input down. `other` wraps, so that after a long name the link can move to the next line.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    greeting: { ...Typography.xl, ...Typography.bold, marginBottom: 8, textAlign: 'center' },
    prompt: {
      ...Typography.m,
      lineHeight: 20,
      textAlign: 'center',
      color: theme.TextSecondary,
    },
    message: {
      ...Typography.m,
      ...Typography.bold,
      minHeight: 18,
      marginVertical: 12,
      textAlign: 'center',
      color: theme.Error,
    },
    or: { flexDirection: 'row', alignItems: 'center', gap: 12, marginVertical: 12 },
    rule: { flex: 1, height: 1, backgroundColor: theme.BorderPrimary },
    other: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'center',
      columnGap: 4,
      marginTop: 8,
    },
    change: { color: theme.TextPrimary, textDecorationLine: 'underline' },
    question: { ...Typography.m, lineHeight: 20 },
  });
