/*
 * Thanks a user for a suggestion and offers the next step that their e-mail address calls for.
 * nextStep picks text, button and route together, and the dialog is built from that one choice.
 */
import { getLabel } from '../../store';
import { currentUser } from '../../store/selected';
import { showDialog } from '../../ui/dialogs';

/** What is still to be done before we can answer somebody, by what is known of their e-mail address. */
function nextStep() {
  const { eml, emv } = currentUser() ?? {};
  // Without an address there is nothing to verify, so this is asked first. An address with a falsy
  // emv leads to Profile; with both there is no route, and the second button navigates nowhere.
  if (!eml) return { text: 'UPDATE_EMAIL_SUG', button: 'ADD_EML', route: 'EditProfile' } as const;
  return emv
    ? ({ text: 'CONTACT_EMAIL', button: 'DONE_BUTTON', route: undefined } as const)
    : ({ text: 'VER_EMAIL_PRO', button: 'VERIFY', route: 'Profile' } as const);
}

export function thankForSuggestion(navigate: (route: 'EditProfile' | 'Profile') => void): void {
  const { text, button, route } = nextStep();
  showDialog({
    title: `${getLabel('THANK_YOU')}!`,
    body: { text: `${getLabel('SUCCESS_SUG')} ${getLabel(text)}` },
    dismissable: false,
    butConfig: {
      mkey: 'ThankYouModal',
      buttons: [
        { title: getLabel('CLOSE_VIEW') },
        { title: getLabel(button), positive: true, onPress: () => route && navigate(route) },
      ],
    },
  });
}
