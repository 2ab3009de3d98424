/*
 * Leads one dialog through two pages, holding the contact and the typed code itself while the
 * pages report what is entered. `open` draws the contact page; its button runs `send`, which
 * checks the value, asks the server and goes on to the code page, or straight to `finish` when no
 * code is needed. `confirm` sends the code and ends in `finish` as well, which writes the user's
 * row, closes the dialog and announces the change. A failure redraws a page with its message.
 */
import { answerOf, failureText } from '../../../net';
import { Realm } from '../../../store';
import { splitNumber } from '../../../store/constants/callingCodes';
import { getLabel } from '../../../store/labels';
import { currentUser } from '../../../store/selected';
import { closeDialog, type DialogButton, showDialog } from '../../../ui/dialogs';
import { Users } from '../../account';
import { CODE_LENGTH } from '../../signin';
import { changeContact, confirmContact } from './api';
import { CodeEntry } from './CodeEntry';
import { ContactEntry } from './ContactEntry';
import { type Contact, findMistake, recordOf, textOf } from './rules';

const KEY = 'emobModal';

/**
 * The dialog in which the e-mail address or the mobile number is changed: first what it shall be, then
 * the code that has gone there.
 */
export class ContactChange {
  /**
   * The row is kept, but `stored` reads its fields anew, so a change that the servers tell of
   * while the dialog is open is seen.
   */
  private readonly user = currentUser();
  private contact: Contact;
  private code = '';
  private codesSent = 0;

  constructor(kind: 'eml' | 'cmob') {
    this.contact = kind === 'eml' ? { eml: this.user?.eml ?? '' } : splitNumber(this.user?.cmob);
  }

  open(): void {
    const isUnverified = this.isEmail && this.user?.eml && !this.user.emv;
    this.askForContact(isUnverified ? getLabel('MAIL_NOT_VERIFIED') : '', false);
  }

  private get isEmail(): boolean {
    return 'eml' in this.contact;
  }

  private get stored(): string {
    return (this.isEmail ? this.user?.eml : this.user?.cmob) ?? '';
  }

  /** The answer to an earlier code was lost, but the servers have told of the change since. */
  private get isDone(): boolean {
    return textOf(this.contact).toLowerCase() === this.stored.toLowerCase();
  }

  /**
   * Arrow fields keep `this` when handed to `send`, which also compares `askForCode` by identity.
   */
  private askForContact = (message = '', isOpen = true): void => {
    const onChange = (contact: Contact) => {
      this.contact = contact;
    };
    this.draw(
      <ContactEntry contact={this.contact} message={message} onChange={onChange} />,
      [{ title: getLabel('SAVE_BUTTON'), onPress: () => this.send(this.askForContact) }],
      isOpen,
    );
  };

  private askForCode = (message = ''): void => {
    const onChange = (code: string) => {
      this.code = code;
    };
    this.draw(
      <CodeEntry
        // A new code is typed into an empty field.
        key={this.codesSent}
        to={textOf(this.contact)}
        message={message}
        onChange={onChange}
      />,
      [
        { title: getLabel('RESEND_OTP'), onPress: () => this.send(this.askForCode) },
        { title: getLabel('VERIFY'), onPress: this.confirm },
      ],
    );
  };

  private draw(renderable: React.ReactNode, actions: DialogButton[], isOpen = true): void {
    const buttons = [
      { title: getLabel('CANCEL_BUTTON') },
      ...actions.map((action) => ({ ...action, positive: true, avoidDismiss: true })),
    ];
    const config = {
      title: getLabel(this.isEmail ? 'EDIT_EMAIL' : 'EDIT_MOBILE_NUMBER'),
      body: { renderable },
      dismissable: false,
      butConfig: { mkey: KEY, buttons },
    };
    showDialog(config, isOpen);
  }

  /** `stay` says on the present page that the server was not reached. */
  private async send(stay: (text: string) => void): Promise<void> {
    // Asking for another code when the change is already stored ends as a success. Otherwise
    // `findMistake` would reject the contact for being equal to the stored one.
    if (stay === this.askForCode && this.isDone) {
      this.finish(true);
      return;
    }
    const mistake = findMistake(this.contact, this.stored);
    if (mistake) {
      this.askForContact(getLabel(mistake));
      return;
    }
    const outcome = await changeContact(this.contact);
    if (!outcome.ok) {
      // A refusal is about the contact, so it leads back to where that is typed.
      const show = outcome.outcome === 'answer' ? this.askForContact : stay;
      show(failureText(outcome));
      return;
    }
    if (!outcome.data?.otp) {
      this.finish(false);
      return;
    }
    // The new key empties the field, so the old code must go too; else Verify could send it
    // unseen.
    this.code = '';
    this.codesSent += 1;
    this.askForCode();
  }

  private confirm = async (): Promise<void> => {
    if (this.code.length !== CODE_LENGTH) {
      this.askForCode(getLabel('INCORRECT_OTP'));
      return;
    }
    const answer = await answerOf(confirmContact(this.contact, this.code), 'UNABLE_TO_CONNECT');
    // A refused or lost confirmation counts as done if the stored contact already equals the new
    // one, as after a first try whose answer never came.
    if (answer.ok || this.isDone) this.finish(true);
    else this.askForCode(answer.text);
  };

  /** What was confirmed with a code is verified. */
  private finish(isVerified: boolean): void {
    const record = recordOf(this.contact);
    const change =
      'eml' in record
        ? { eml: record.eml, emv: isVerified }
        : { cmob: record.cmob, mbv: isVerified };
    // The dialog closes once the write has reported success; otherwise the contact page comes back
    // with what was typed.
    if (!Realm.write(() => this.user && Object.assign(this.user, change))) {
      this.askForContact(getLabel('SOMETHING_WRONG'));
      return;
    }
    closeDialog(KEY);
    Users.instance.emitProfileChanged();
  }
}
