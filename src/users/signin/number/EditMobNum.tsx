/*
 * Collects a number, looks it up on the server and turns the answer into the next page, a question
 * or an error. `goOn` drives this: it checks the number, asks the server and lets `nextStep`
 * choose. New users pass through `offerSignUp` before anything else happens. After each request
 * the page checks that it is still in front before it acts on the answer.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { CL } from '../../../base/services';
import { NativeBL } from '../../../host';
import { failureText } from '../../../net';
import { INDIA } from '../../../store/constants/callingCodes';
import { getLabel } from '../../../store/labels';
import { MobVal } from '../../../texts/validation';
import { showQuestion } from '../../../ui/dialogs';
import { Button, MobileInput } from '../../../ui/kit';
import { useNavigation } from '../../../ui/navigation';
import { AuthPage } from '../components/AuthPage';
import { nextStep } from '../rules';
import { Services } from '../Services';

/**
 * Counted without the calling code; it limits the input and decides when the button is enabled.
 */
const DIGITS = 10;

/** Asks for the mobile number, and goes on by what the server knows about it. */
export function EditMobNum() {
  const { navigate, goBack, isFocused } = useNavigation();
  const [number, setNumber] = useState('');
  const [error, setError] = useState('');

  // Spaces are dropped so that the length counts digits: '55555 00001' has 11 characters, but is
  // stored as the 10 of '5555500001'.
  const type = (text: string) => setNumber(text.replace(/\s/g, ''));

  // Makes no request to the server; it only starts the SMS retriever before the code page opens.
  const askForCode = (mobileNum: string) => {
    NativeBL.initializeSMSRetriever();
    navigate('OTPScreen', { mobileNum });
  };

  const createAccount = async (mobileNum: string) => {
    // The code may arrive before the answer does.
    NativeBL.initializeSMSRetriever();
    const outcome = await Services.instance.createUnverifiedUser(mobileNum);
    if (!isFocused()) return;
    // A successful answer may still carry a `msg`; it is shown as an error, and the code page
    // stays closed.
    if (!outcome.ok) setError(failureText(outcome));
    else if (outcome.data?.msg) setError(outcome.data.msg);
    else navigate('OTPScreen', { mobileNum });
  };

  // The question cannot be dismissed, and `signUp` runs only on a yes.
  const offerSignUp = (signUp: () => void) => {
    Keyboard.dismiss();
    showQuestion({
      mkey: 'signUp',
      title: getLabel('SIGN_UP_HEADER'),
      text: getLabel('CREATE_NEW_ACC_TEXT'),
      dismissable: false,
      onYes: signUp,
    });
  };

  const goOn = async () => {
    // The check and the requests use the full number, with the calling code in front.
    const mobileNum = INDIA.isd + number;
    if (!MobVal(mobileNum, INDIA.ctrc)) {
      setError(getLabel('MOBILE_ERROR'));
      return;
    }
    CL.logCustomWithoutSession(CL.analyticsEvents.button_click.authMethod, {
      method: 'Mobile Number',
    });
    // Clears an earlier error, so that it does not stay on the page during the new request.
    setError('');
    const outcome = await Services.instance.lookUpNumber(mobileNum);
    // Whoever has left the page meanwhile must not be pulled to another one by a late answer.
    if (!isFocused()) return;
    if (!outcome.ok) {
      setError(failureText(outcome));
      return;
    }
    // A refusal comes as an object with its text, the other steps as plain strings; 'logIn' is
    // what the last branch handles.
    const step = nextStep(outcome.data);
    if (typeof step === 'object') setError(step.refusal);
    else if (step === 'signUp') offerSignUp(() => createAccount(mobileNum));
    else if (step === 'awaitCode') offerSignUp(() => askForCode(mobileNum));
    else if (step === 'enterCode') askForCode(mobileNum);
    else if (step === 'noMoreCodes') navigate('CrossedOTP');
    else {
      // The route takes no null for a name, and the server's flag is of unknown type, so both are
      // converted here.
      const { fn, isRestorable } = outcome.data ?? {};
      navigate('Login', {
        mobileNum,
        firstName: fn ?? undefined,
        isRestorable: !!isRestorable,
      });
    }
  };

  // Disabling the button does not stop a submission from the keyboard, which therefore checks this
  // as well.
  const isWhole = number.length === DIGITS;
  return (
    <AuthPage
      onBack={goBack}
      footer={<Button title={getLabel('CONTINUE')} disabled={!isWhole} onPress={goOn} />}
    >
      <MobileInput
        maxLength={DIGITS}
        onChange={type}
        onSubmitEditing={() => isWhole && goOn()}
        error={error}
      />
    </AuthPage>
  );
}
