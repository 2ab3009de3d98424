import { CL } from '../../../base/services';
import { failureText, type Outcome } from '../../../net';
import { openAddress } from '../../../platform';
import { getLabel, getLang } from '../../../store/labels';
import { showDialog } from '../../../ui/dialogs';
import { useNavigation } from '../../../ui/navigation';
import { endWait } from '../codeWait';
import type { Person } from '../person';
import { Services } from '../Services';
import { begin } from '../session';

/** Some refusals come with a link to somebody who can help. */
function offerHelp(refusal: Outcome<unknown>): void {
  const { link } = (refusal.data ?? {}) as { link?: unknown };
  // A plain text has a `link`, too: an old method of all texts.
  if (typeof link !== 'string') return;
  showDialog({
    body: { text: failureText(refusal) },
    butConfig: {
      buttons: [{ title: getLabel('GOTO_WA'), positive: true, onPress: () => openAddress(link) }],
    },
  });
}

/** Signs a person in by a password or a code; gives the reason when that fails, else nothing. */
export function useLogIn(person: Person) {
  const { isFocused } = useNavigation();
  const method = person.eml ? 'email address' : 'mobile number';
  return async (proof: { pwd: string; otp?: string }): Promise<string> => {
    const outcome = await Services.instance.login(person, { ...proof, alang: Number(getLang()) });
    // Whoever went back meanwhile may be about to sign in as somebody else.
    if (!isFocused()) return '';
    if (!outcome.ok) {
      if (outcome.outcome === 'answer') CL.logLogin(method, false, { eml: person.eml });
      offerHelp(outcome);
      return failureText(outcome);
    }
    endWait();
    CL.logLogin(method, true, { eml: outcome.data?.eml });
    return begin(outcome.data, 'login') ? '' : getLabel('SOMETHING_WRONG');
  };
}
