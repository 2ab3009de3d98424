/*
 * Adds, changes and deletes emergency contacts on the server first, and touches the stored rows
 * only after it has agreed. A refused request returns the server's answer with the store as it
 * was, and each success ends in EC_CHANGED. From `init` to `deinit` the manager also holds the
 * function that stops the copying to the host.
 */
import { EVENT_TYPES } from '../base/bus';
import { Manager } from '../base/Manager';
import { EE } from '../base/services';
import { type Answer, answerOf } from '../net';
import { getLabel, Realm, syncRows, type Values } from '../store';
import { INDIA } from '../store/constants/callingCodes';
import { type Entry, insertContacts } from '../users';
import * as api from './contacts/api';
import { copyContactsToHost, storeContacts } from './contacts/received';
import { type Contact, mistakeIn } from './contacts/rules';

/** The people who are called when something happens to one of the vehicles. */
export class EmergencyContacts extends Manager<EmergencyContacts>() {
  private stopCopying?: () => void;

  override init(): void {
    super.init();
    this.stopCopying = copyContactsToHost();
  }

  override deinit(): void {
    super.deinit();
    this.stopCopying?.();
  }

  readonly saveEcontacts = storeContacts;
  readonly validateEmgContact = mistakeIn;

  async addEmgContApi(
    { idx, did }: Pick<Values<'Bikes'>, 'idx' | 'did'>,
    entries: readonly Entry[],
  ): Promise<Answer> {
    const answer = await answerOf(insertContacts(did, idx, entries));
    if (!answer.ok) return answer;
    // An agreed request that leads to no stored row is still reported as a failure, and no event
    // is sent, as there would be nothing new to show.
    const stored = syncRows('EmergencyContact', answer.data, { context: 'insertemgcontact' });
    if (!stored.length) return { ok: false, text: getLabel('SOMETHING_WRONG') };
    this.emitECChanged();
    return answer;
  }

  async editEmgContApi({ idx, vid }: Contact, { nm, num }: Entry): Promise<Answer> {
    // The country code is put in front here, so `num` has to come without it.
    const contact = { idx, vid, nm, cmob: INDIA.isd + num, ctrName: INDIA.nm };
    const answer = await api.updateContact(contact);
    if (!answer.ok) return answer;
    // The true updates the row that has this `idx` instead of failing on a duplicate key.
    Realm.write(() => Realm.create('EmergencyContact', contact, true));
    this.emitECChanged();
    return answer;
  }

  async deleteEmgCont(idx: number): Promise<Answer> {
    const answer = await api.deleteContact(idx);
    if (!answer.ok) return answer;
    // The row may have gone while the server was answering; the deletion then still counts as a
    // success.
    const contact = Realm.objectForPrimaryKey('EmergencyContact', idx);
    if (contact) Realm.write(() => Realm.delete(contact));
    this.emitECChanged();
    return answer;
  }

  emitECChanged(): void {
    EE.emitEvent(EVENT_TYPES.EC_CHANGED);
  }
}
