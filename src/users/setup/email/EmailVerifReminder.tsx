/*
 * Runs the e-mail reminder as one dialog that is redrawn as the user moves from step to step. The
 * object holds the step, the typed text and the error, and draw turns them into a body and
 * buttons. From ADD_EMAIL, VERIFY_EMAIL or EDIT_EMAIL a successful send leads to EMAIL_SENT, and
 * the EML_VERIFIED event leads to VERIFICATION_DONE from wherever the user is. The listener is
 * shared by the whole module, so a new reminder silences the one before.
 */
import { listen } from '../../../base/bus';
import { CL } from '../../../base/services';
import { showToast } from '../../../host';
import { analyticsEvents } from '../../../log';
import { Realm } from '../../../store';
import { EML_VERIF_STEPS, REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { getLabel } from '../../../store/labels';
import { currentUser } from '../../../store/selected';
import { EmailVal } from '../../../texts/validation';
import { type DialogButton, showDialog } from '../../../ui/dialogs';
import { type EmailReminder, type EmailStep, Users } from '../../account';
import { ReminderStep } from './ReminderStep';

const { ADD_EMAIL, VERIFY_EMAIL, EMAIL_SENT, VERIFICATION_DONE, EDIT_EMAIL } = EML_VERIF_STEPS;
const KEY = 'remModalKey';
const events = analyticsEvents.button_click;

/**
 * Ends the listening of the latest reminder; it does nothing until there is one.
 */
let stopPrevious = () => {};

/** Remembers what the user has chosen, so that the reminder comes back at the right time. */
const remember = (checkLinkSent: boolean) =>
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.EML_VERIF_REMINDER, {
    ts: Math.floor(Date.now() / 1000),
    checkLinkSent,
  });

/** A dialog that asks for an e-mail address, or to have it verified. Only the latest one reacts. */
export class EmailVerifReminder implements EmailReminder {
  private step: EmailStep = ADD_EMAIL;
  /**
   * Where cancelling an edit leads back to.
   */
  private stepBeforeEdit: EmailStep = ADD_EMAIL;
  private typed = '';
  private error = '';
  private isSending = false;

  /**
   * Creating a reminder is enough to silence the previous one, even before the new one is shown.
   */
  constructor() {
    stopPrevious();
    stopPrevious = listen({ EML_VERIFIED: this.updateStats });
  }

  showReminderModal = (step: EmailStep): void => {
    this.step = step;
    this.draw(false);
  };

  /** The server says that the address is verified. */
  updateStats = (): void => this.moveTo(VERIFICATION_DONE);

  /**
   * Read from the store each time, so the dialog shows a changed address on its next drawing.
   */
  private get address(): string {
    return currentUser()?.eml ?? '';
  }

  /**
   * Clears the error and, unless given a text, what was typed, so nothing carries over into the
   * next step.
   */
  private moveTo(step: EmailStep, typed = ''): void {
    this.step = step;
    this.typed = typed;
    this.error = '';
    this.draw(true);
  }

  private send = async (): Promise<void> => {
    // The button stays on screen during the request, so a second press has to be ignored here.
    if (this.isSending) return;
    CL.logCustom(events.send_link);
    // In VERIFY_EMAIL the stored address is used again; the other steps that offer sending take
    // the typed one, which has to pass the check first.
    const isNew = this.step !== VERIFY_EMAIL;
    if (isNew && !EmailVal(this.typed)) {
      this.error = getLabel(this.typed ? 'INVALID_EML_MSG' : 'EMPTY_EML_MSG');
      this.draw(true);
      return;
    }
    // Taken off the instance, these are called without a this, so they must not depend on one.
    const { updateEmail, sendVerifEmail } = Users.instance;
    this.isSending = true;
    const isSent = isNew ? await updateEmail(this.typed) : await sendVerifEmail(this.address);
    this.isSending = false;
    // After a failure the step and the typed text stay, so the user can press again.
    if (!isSent) return;
    remember(true);
    this.moveTo(EMAIL_SENT);
    showToast(getLabel('VER_EMAIL_SENT'), true);
  };

  private edit = (): void => {
    CL.logCustom(events.editEmail);
    // Has to be noted before moveTo overwrites the step. The address is passed on as typed text
    // because the input starts with it and reports only changes; sending it unchanged would
    // otherwise count as empty.
    this.stepBeforeEdit = this.step;
    this.moveTo(EDIT_EMAIL, this.address);
  };

  private cancelEdit = (): void => {
    CL.logCustom(events.cancel_edit);
    this.moveTo(this.stepBeforeEdit);
  };

  private remindLater = (): void => {
    CL.logCustom(events.remind_later);
    remember(false);
  };

  private finish = (): void => {
    CL.logCustom(events.verification_done);
    stopPrevious();
  };

  /**
   * The avoidDismiss buttons lead to a further drawing of the same dialog. EMAIL_SENT has no
   * buttons: it ends when the address is verified or edited.
   */
  private get buttons(): DialogButton[] {
    const send = {
      title: getLabel('SEND_VERIF_LINK'),
      positive: true,
      avoidDismiss: true,
      onPress: this.send,
    };
    const later = { title: getLabel('REMIND_LATER'), onPress: this.remindLater };
    const cancel = {
      title: getLabel('CANCEL_BUTTON'),
      avoidDismiss: true,
      onPress: this.cancelEdit,
    };
    const done = { title: getLabel('OK_BUTTON'), positive: true, onPress: this.finish };
    return {
      [ADD_EMAIL]: [later, send],
      [VERIFY_EMAIL]: [later, send],
      [EMAIL_SENT]: [],
      [VERIFICATION_DONE]: [done],
      [EDIT_EMAIL]: [cancel, send],
    }[this.step];
  }

  /**
   * The flag tells showDialog whether to update the open dialog or open one. Typing does not
   * redraw, as the input keeps its own text. The step as key gives each step a fresh input, while
   * a redraw for an error in the same step keeps what was typed.
   */
  private draw(isOpen: boolean): void {
    const onType = (text: string) => {
      this.typed = text.trim();
    };
    const renderable = (
      <ReminderStep
        key={this.step}
        step={this.step}
        address={this.address}
        error={this.error}
        onType={onType}
        onEdit={this.edit}
      />
    );
    const butConfig = { mkey: KEY, buttons: this.buttons };
    showDialog({ body: { renderable }, dismissable: false, butConfig }, isOpen);
  }
}
