/*
 * Deletes a vehicle on the server first and then in the local store, and tells the rest of the
 * application through events. The result says whether it was deleted, which the work dialog
 * receives.
 */
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { getLabel, Realm } from '../../store';
import { currentUser } from '../../store/selected';
import { alertDialog } from '../../ui/dialogs';
import { deleteVehicle } from './api';

/** Deletes a vehicle, here once the server has done so. Whoever can't is told why. */
export async function removeVehicle(idx: number): Promise<boolean> {
  const answer = await deleteVehicle(idx);
  if (!answer.ok) {
    alertDialog({ title: getLabel('NOTE_LABEL'), body: { text: answer.text } });
    return false;
  }
  const user = currentUser();
  // One transaction, so nobody sees a user whose selected vehicle no longer exists.
  Realm.write(() => {
    if (user?.selVeh === idx) user.selVeh = null;
    if (user?.selFuelVeh === idx) user.selFuelVeh = null;
    // Contacts refer to the vehicle just by its number in `vid`, so they have to be deleted
    // explicitly.
    Realm.delete(Realm.objects('EmergencyContact').filtered('vid == $0', idx));
    Realm.delete(Realm.objects('Bikes').filtered('idx == $0', idx));
  });
  EE.emitEvent(EVENT_TYPES.CHANGE_FETCHED_ONCE_STATE);
  EE.emitEvent(EVENT_TYPES.NAVIGATE_INTERMEDIATE_STACK, 'unmap');
  return true;
}
