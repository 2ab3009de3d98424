import { type NewRow, Realm } from '../../store';
import { startTestStore } from '../../store/testing';

/** An empty store with a user who has selected a vehicle: a motorcycle with a wired tracker. */
export function startWithVehicle(vehicle: Partial<NewRow<'Bikes'>> = {}): void {
  startTestStore();
  Realm.write(() => {
    Realm.create('User', {
      idx: 1,
      uh: 'asha',
      fn: 'Asha',
      cmob: '+919876543210',
      isCurr: true,
      selVeh: 7,
    });
    Realm.create('Bikes', { idx: 7, uid: 1, typ: 1, prod: 1, did: 70, ...vehicle });
  });
}
