/*
 * Sends the filled form to the server and goes one of two ways with the answer. A plain account
 * begins the session at once; an answer with both `otp` and `merge` sets `owner`, which brings up
 * the code page, and the session begins when that code is accepted. Both ways pass through
 * `unlessDone`, so a try after a lost answer can still end in a login, and both end in `enter`.
 */
import { useState } from 'react';
import { CL } from '../../../base/services';
import { failureText } from '../../../net';
import { getLabel } from '../../../store/labels';
import { useNavigation, useParams } from '../../../ui/navigation';
import { Aside } from '../components/Aside';
import { OTPView } from '../components/OTPView';
import type { Person } from '../person';
import type { Proven, UserRecord } from '../records';
import { fullNameOf } from '../rules';
import { Services } from '../Services';
import { beginAnew } from '../session';
import { useCodeRequest } from '../useCodeRequest';
import { bodyOf, type Form } from './form';
import { SignUpForm } from './SignUpForm';
import { useLostAnswers } from './useLostAnswers';

/** Creates the account of a new user, or merges it with one that the e-mail address has already. */
export function SignUp() {
  const { isFocused } = useNavigation();
  const endOf = useCodeRequest();
  const { fullName = '', mobileNum = '', eml } = useParams<'SignUp'>();
  const unlessDone = useLostAnswers(mobileNum);
  /** Whose account the new one goes into, as soon as a code has proven it, and its new password. */
  const [owner, setOwner] = useState<Person & { pwd: string }>();

  // An empty string means success here and in `signUp`; any other text is shown as the reason of
  // the failure.
  const enter = async (user: UserRecord): Promise<string> => {
    if (!(await beginAnew(user))) return getLabel('SOMETHING_WRONG');
    const { cmob, eml: address } = user;
    const nm = fullNameOf(user as Proven);
    CL.logSignUp(eml ? 'Email' : 'Mobile', true, { cmob, nm, eml: address });
    return '';
  };

  const signUp = async (form: Form): Promise<string> => {
    const { pwd } = form;
    const outcome = await unlessDone(Services.instance.signUp(bodyOf(form, mobileNum)), pwd);
    // The user may have left while the request ran. The answer is then dropped, so that no session
    // begins and no text appears behind another page.
    if (!isFocused()) return '';
    if (!outcome.ok) return failureText(outcome);
    const { otp, merge, cmob } = outcome.data ?? {};
    // Both marks are needed for a merge. With only one of them the answer is taken as the record
    // of the new user.
    if (!otp || !merge) return enter(outcome.data);
    CL.logCustom(CL.analyticsEvents.button_click.merge_acc, {
      method: cmob ? 'Mobile Number' : 'Email address',
    });
    // A number in the answer decides which address is proven; otherwise it is the e-mail address
    // just typed. The password is kept because `unlessDone` may need it for a login after the
    // code.
    setOwner(cmob ? { mobileNum: String(cmob), pwd } : { eml: form.eml, pwd });
    return '';
  };

  const showForm = () => setOwner(undefined);
  return (
    <>
      <Aside when={!!owner}>
        <SignUpForm fullName={fullName} signUp={signUp} />
      </Aside>
      {owner && (
        <OTPView
          eml={owner.eml}
          num={owner.mobileNum}
          backPress={showForm}
          actions={{
            // Without a second argument `endOf` only reports: an empty string when the code was
            // sent, else the reason.
            resend: () => endOf(Services.instance.resendMergeOTP(owner)),
            verify: (code) =>
              endOf(unlessDone(Services.instance.verifyMergeOTP(owner, code), owner.pwd), enter),
          }}
        />
      )}
    </>
  );
}
