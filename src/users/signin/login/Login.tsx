/*
 * Switches between the password page and the code page by one piece of state, `codeWait`:
 * undefined means the password, a number means the code and the seconds to wait for the next one.
 * Both pages end in the same `logIn`, and their actions answer with a failure text, or an empty
 * one on success.
 */
import { useEffect, useState } from 'react';
import { NativeBL, platform } from '../../../host';
import { failureText } from '../../../net';
import { useNavigation, useParams } from '../../../ui/navigation';
import { CODE_WAIT, waitLeft } from '../codeWait';
import { Aside } from '../components/Aside';
import { OTPView } from '../components/OTPView';
import { Services } from '../Services';
import { PasswordView } from './PasswordView';
import { useLogIn } from './useLogIn';

/** Lets a known user in, by the password or by a one-time code. */
export function Login() {
  const { goBack } = useNavigation();
  // What is left in `person` after the two display fields are taken off goes to the server calls.
  const { firstName, isRestorable, ...person } = useParams<'Login'>();
  const logIn = useLogIn(person);
  /** How long to wait for the next code; there is one as long as a code is asked for. */
  const [codeWait, setCodeWait] = useState<number>();
  const hasCode = codeWait !== undefined;

  useEffect(() => {
    if (platform.isAndroid) NativeBL.resetFCMInstanceId();
  }, []);

  const sendCode = async (): Promise<string> => {
    const outcome = await Services.instance.callOTP(person);
    return outcome.ok ? '' : failureText(outcome);
  };
  const logInByCode = async (): Promise<string> => {
    // With 20 seconds left no new code is asked for, and the code page opens at 20. With 0 left
    // one is requested, and the page opens at `CODE_WAIT` only if that succeeds.
    const left = waitLeft(person.eml || person.mobileNum || '');
    const error = left ? '' : await sendCode();
    if (!error) setCodeWait(left || CODE_WAIT);
    return error;
  };

  return (
    <>
      <Aside when={hasCode}>
        <PasswordView
          person={person}
          firstName={firstName}
          isRestorable={isRestorable}
          logIn={(pwd) => logIn({ pwd })}
          logInByCode={logInByCode}
          onBack={goBack}
        />
      </Aside>
      {hasCode && (
        <OTPView
          eml={person.eml}
          num={person.mobileNum}
          timerCnt={codeWait}
          backPress={() => setCodeWait(undefined)}
          actions={{
            resend: sendCode,
            // The proof type requires `pwd`, so a login by code sends it empty.
            verify: (otp) => logIn({ pwd: '', otp }),
            editNumber: goBack,
          }}
        />
      )}
    </>
  );
}
