import { Realm } from '../../../store';
import { ownVehicles } from '../../../store/selected';

/** The vehicle id of what was recorded before there was a vehicle. */
const NO_VEHICLE = -1;

/** Gives the user's first vehicle all that was recorded without one. */
export function adoptPlaceholders(): void {
  const vid = ownVehicles().at(0)?.idx;
  if (vid === undefined) return;
  Realm.write(() => {
    for (const table of ['Rides', 'Notification', 'EmergencyContact'] as const) {
      Realm.objects(table).filtered('vid == $0', NO_VEHICLE).update('vid', vid);
    }
    // The key of these rows holds the vehicle, so they are made anew.
    const stats = Realm.objects('Stats').filtered('vid == $0', NO_VEHICLE);
    const records = stats.toJSON();
    Realm.delete(stats);
    for (const record of records) {
      Realm.create('Stats', { ...record, vid, vid_ts: `${vid}_${record.ts}` }, true);
    }
  });
}
