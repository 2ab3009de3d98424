import { EVENT_TYPES, type ServerRecord } from '../../base/bus';
import { EE } from '../../base/services';
import { saveIntoFallPref } from '../../platform';
import { Realm, syncRows } from '../../store';

/** Takes the server's whole list of people to call for each vehicle. */
export function storeContacts(records: readonly ServerRecord[]): void {
  syncRows('EmergencyContact', records, { context: 'emergency contacts', prune: true });
  EE.emitEvent(EVENT_TYPES.SHOW_EMER_CONT);
}

function copy(): void {
  const contacts = Realm.objects('EmergencyContact')
    .sorted('idx')
    .map(({ cmob, nm, vid }) => ({ mob: cmob, nm, vid }));
  saveIntoFallPref('EMC', contacts);
}

/**
 * After a fall the phone calls these people by itself. Its copy follows the table, whoever changes
 * that, until the returned function is called.
 */
export function copyContactsToHost(): () => void {
  copy();
  return Realm.onCommit((tables) => {
    if (tables.has('EmergencyContact')) copy();
  });
}
