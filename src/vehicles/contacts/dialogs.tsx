/*
 * Runs the dialogs in which a vehicle's emergency contacts are typed, picked from the phone book
 * or deleted. Entries are checked against the rules first, and only then passed to the
 * EmergencyContacts instance, which does the asking. The vehicle comes from the caller and is
 * handed through each step. A mistake or a refusal is shown inside the form, or in a dialog of its
 * own after picking.
 */
import { CL } from '../../base/services';
import { didWork } from '../../net';
import { getLabel, type Values } from '../../store';
import { type ContactRow, hasPhoneBook, pickContacts } from '../../ui/contacts';
import { closeDialog, showDialog, showWorkDialog } from '../../ui/dialogs';
import { type Entry, errorsOf } from '../../users';
import { EmergencyContacts } from '../EmergencyContacts';
import { ContactForm } from './ContactForm';
import { type Contact, entryOf, mistakeIn } from './rules';
import { Ways } from './Ways';

type Vehicle = Pick<Values<'Bikes'>, 'idx' | 'did'>;

const WAYS = 'pickContact';
const PICKER = 'contactModal';

/** Lets the user type a new contact of a vehicle, or change one. */
export function openForm(vehicle: Vehicle, contact?: Contact): void {
  // Plain variables shared by the form and the work below, not React state: changing them redraws
  // nothing by itself.
  let entry: Entry = contact ? entryOf(contact) : { nm: '', num: '' };
  let message = '';
  const { emrgncy_cntct_ed, emrgncy_cntct_sv } = CL.analyticsEvents.button_click;
  const save = () => {
    const { instance } = EmergencyContacts;
    return contact
      ? instance.editEmgContApi(contact, entry)
      : instance.addEmgContApi(vehicle, [entry]);
  };
  showWorkDialog({
    mkey: 'EmerContacts',
    title: getLabel(contact ? 'EDIT_EMER_CONT_HEADER' : 'EMERGENCY_CONTACT'),
    yes: getLabel('SAVE_BUTTON'),
    // A function, so that each call reads the current entry and message. A ready element would
    // keep the message it was made with.
    body: () => (
      <ContactForm
        entry={entry}
        message={message}
        onChange={(next) => {
          entry = next;
        }}
      />
    ),
    async work() {
      CL.logCustom(contact ? emrgncy_cntct_ed : emrgncy_cntct_sv);
      const mistake = mistakeIn(entry, vehicle.idx, contact);
      // A mistake is given the shape of a refused answer, so both take the same path below and the
      // server isn't asked in vain.
      const answer = mistake ? ({ ok: false, text: getLabel(mistake) } as const) : await save();
      message = answer.ok ? '' : answer.text;
      return answer.ok;
    },
  });
}

const tell = (text: string) => showDialog({ title: getLabel('NOTE_LABEL'), body: { text } });

/** All of them are added, or none. */
async function addPicked(vehicle: Vehicle, picked: readonly ContactRow[]): Promise<void> {
  // Picking nobody ends here, without a request or a message.
  if (!picked.length) return;
  const entries = picked.map(({ fullName, number }) => ({ nm: fullName, num: number }));
  // One message is shown even if several entries are wrong, the last one found: of [undefined, A,
  // B] it is B.
  const mistake = errorsOf(entries, vehicle.idx).findLast(Boolean);
  if (mistake) return tell(getLabel(mistake));
  const answer = await EmergencyContacts.instance.addEmgContApi(vehicle, entries);
  if (!answer.ok) tell(answer.text);
}

/** Lets the user say how to name new contacts, of which so many may come. */
export function addContacts(vehicle: Vehicle, limit: number): void {
  // Without a phone book there is nothing to choose between, so the form opens straight away.
  if (!hasPhoneBook) {
    openForm(vehicle);
    return;
  }
  // Wraps a way so that the dialog with the choice is closed before the next one opens.
  const choose = (open: () => void) => () => {
    closeDialog(WAYS);
    open();
  };
  // The constant type keeps the icons as literal names; as plain strings they wouldn't fit
  // GlyphName.
  const ways = [
    { icon: 'edit', text: getLabel('ADD_MANUALLY'), onPress: choose(() => openForm(vehicle)) },
    {
      icon: 'add-account-outline',
      text: getLabel('PICK_CONTACT'),
      onPress: choose(() => pickContacts(PICKER, limit, (picked) => addPicked(vehicle, picked))),
    },
  ] as const;
  showDialog({
    title: getLabel('EMERGENCY_CONTACT'),
    body: { renderable: <Ways ways={ways} /> },
    butConfig: { mkey: WAYS, buttons: [{ title: getLabel('CLOSE_VIEW') }] },
  });
}

export const confirmDeletion = ({ idx }: Contact): void =>
  showWorkDialog({
    mkey: 'deleteEC',
    title: getLabel('DELETE_HEADER'),
    text: getLabel('DELETE_EMERGENCY_CONT_TEXT'),
    async work() {
      // Only a deletion that worked is logged, but the work returns true either way.
      const answer = await EmergencyContacts.instance.deleteEmgCont(idx);
      if (didWork(answer)) CL.logCustom(CL.analyticsEvents.button_click.emrgncy_cntct_dl);
      return true;
    },
  });
