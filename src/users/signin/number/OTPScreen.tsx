/*
 * Connects the code view to the server: `endOf` handles both the resending and the checking of a
 * code, and only the checking goes on to another page. The person from the route's parameters is
 * handed on to that page unchanged, with a name added.
 */
import { CL } from '../../../base/services';
import { useNavigation, useParams } from '../../../ui/navigation';
import { OTPView } from '../components/OTPView';
import type { Proven } from '../records';
import { fullNameOf } from '../rules';
import { Services } from '../Services';
import { useCodeRequest } from '../useCodeRequest';

/** Has somebody prove a mobile number or e-mail address by the code that went there. */
export function OTPScreen() {
  const { replace, goBack } = useNavigation();
  const person = useParams<'OTPScreen'>();
  const endOf = useCodeRequest();

  // An account with a password leads to the login, anything else to the sign-up, also when the
  // answer has no data. `replace` takes this page off the stack, so going back does not return to
  // a code already used.
  const goOn = (proven: Proven | undefined) => {
    if (proven?.pwd) replace('Login', { ...person, firstName: proven.fn ?? undefined });
    else replace('SignUp', { ...person, fullName: fullNameOf(proven ?? {}) });
    return undefined;
  };
  const verify = (code: string) => {
    CL.logCustom(CL.analyticsEvents.button_click.mob_num_verified);
    return endOf(Services.instance.verifyOTP(person, code), goOn);
  };
  return (
    <OTPView
      eml={person.eml}
      num={person.mobileNum}
      backPress={goBack}
      actions={{ resend: () => endOf(Services.instance.resendOTP(person)), verify }}
    />
  );
}
