import { CL } from '../../../base/services';
import { useNavigation, useParams } from '../../../ui/navigation';
import { failureText } from '../../account';
import { CODE_WAIT, endWait } from '../codeWait';
import { OTPView } from '../components/OTPView';
import { fullNameOf, isUsedUp } from '../rules';
import { Services } from '../Services';

/** Has somebody prove a mobile number or e-mail address by the code that went there. */
export function OTPScreen() {
  const { replace, goBack, isFocused } = useNavigation();
  const person = useParams<'OTPScreen'>();

  const resend = async (done: (error: string | null, result?: object) => void) => {
    const outcome = await Services.instance.resendOTP(person);
    if (!isFocused()) return;
    if (isUsedUp(outcome)) replace('CrossedOTP');
    else if (outcome.ok) done(null, { timer: CODE_WAIT, resetErr: true });
    else done(failureText(outcome));
  };

  const verify = async (code: string, done: (error: string) => void) => {
    CL.logCustom(CL.analyticsEvents.button_click.mob_num_verified);
    const outcome = await Services.instance.verifyOTP(person, code);
    if (!isFocused()) return;
    if (isUsedUp(outcome)) replace('CrossedOTP');
    else if (!outcome.ok) done(failureText(outcome));
    else {
      endWait();
      const proven = outcome.data ?? {};
      if (proven.pwd) replace('Login', { ...person, firstName: proven.fn ?? undefined });
      else replace('SignUp', { ...person, fullName: fullNameOf(proven) });
    }
  };

  return (
    <OTPView
      eml={person.eml}
      num={person.mobileNum}
      backPress={goBack}
      actions={{ resend, verify, editNumber: goBack }}
    />
  );
}
