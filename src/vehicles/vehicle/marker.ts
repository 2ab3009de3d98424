import type { VehicleMarkerChange } from '../../base/bus';
import { Realm } from '../../store';
import { didWork } from '../../users';
import { sendMarker } from './api';

/** Keeps the look that the user has chosen for a vehicle also on the server, for other phones. */
export async function saveMarker(change: VehicleMarkerChange): Promise<void> {
  if (change.noAPI || !(await didWork(sendMarker(change)))) return;
  const { idx, icon, iconColor } = change;
  const vehicle = idx && Realm.objectForPrimaryKey('Bikes', idx);
  if (!vehicle) return;
  Realm.write(() => Realm.create('Bikes', { idx, icon, iconColor }, true));
}
